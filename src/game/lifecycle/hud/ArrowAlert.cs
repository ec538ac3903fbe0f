namespace Zimbler.Lifecycle;

/// <summary>An arrow that points at what the player should click next. Whoever asked for it destroys it.</summary>
public sealed class ArrowAlert : Component
{
    [Authored] private float m_TimeToShowSeconds;
    [Authored] private SceneObject m_ArrowObject = null!;

    private float m_Timer;

    /// <summary>Above 0, the arrow shows only while the map shows that sector.</summary>
    public int MySectorIndex { get; set; }

    public void SetShowDelaySeconds(float seconds) => m_TimeToShowSeconds = seconds;

    protected override void OnStart() => m_ArrowObject.SetActive(false);

    protected override void OnFrame()
    {
        if (m_Timer < m_TimeToShowSeconds)
        {
            m_Timer += Time.DeltaTime;
            return;
        }

        PlanetMenuController? menu = PlanetMenuController.Instance;
        m_ArrowObject.SetActive(
            MySectorIndex <= 0 || (menu != null && menu.CurrentView == PlanetMenuController.View.Sector && menu.CurrentSector?.Index == MySectorIndex));
    }
}
