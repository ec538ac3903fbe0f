namespace Zimbler.Presentation;

/// <summary>Switches its object off a while after it was switched on.</summary>
public sealed class AutoDisable : Component
{
    [Authored] private float m_Timer = 3;

    private float m_TimeLeft;

    protected override void OnEnable() => m_TimeLeft = m_Timer;

    protected override void OnFrame()
    {
        if ((m_TimeLeft -= Time.DeltaTime) <= 0)
        {
            SceneObject.SetActive(false);
        }
    }
}
