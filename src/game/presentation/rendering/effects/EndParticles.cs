namespace Zimbler.Presentation;

/// <summary>Ends the emission of the particles beside it when they go out of every camera's sight.</summary>
public sealed class EndParticles : Component
{
    private ParticleSystem? m_ParticleSystem;
    private bool m_WasVisible;

    protected override void OnCreate() => m_ParticleSystem = GetComponent<ParticleSystem>();

    protected override void OnEnable() => m_WasVisible = false;

    protected override void OnLateFrame()
    {
        bool visible = m_ParticleSystem != null && m_ParticleSystem.IsPlaying && m_ParticleSystem.IsVisible;
        if (m_WasVisible && !visible)
        {
            m_ParticleSystem!.Stop();
        }

        m_WasVisible = visible;
    }
}
