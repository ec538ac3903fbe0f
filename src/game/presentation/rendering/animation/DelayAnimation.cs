namespace Zimbler.Presentation;

/// <summary>Holds the clip beside it back for a while, each time its object is switched on.</summary>
public sealed class DelayAnimation : Component
{
    [Authored] private float m_Delay;

    private ClipPlayer? m_Animation;
    private bool m_Playing;
    private float m_Duration;

    protected override void OnEnable()
    {
        (m_Playing, m_Duration, m_Animation) = (false, 0, GetComponent<ClipPlayer>());
        m_Animation?.Enabled = false;
        m_Animation?.Stop();
    }

    protected override void OnLateFrame()
    {
        if (!m_Playing && m_Animation != null && (m_Duration += Time.DeltaTime) >= m_Delay)
        {
            m_Playing = m_Animation.Enabled = true;
            m_Animation.Play();
        }
    }
}
