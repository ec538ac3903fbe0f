namespace Zimbler.Presentation;

/// <summary>Lets animation events and controls start and stop the particles beside it.</summary>
public sealed class ParticleController : Component
{
    private ParticleSystem? m_Particles;

    [Callable]
    public void Play() => m_Particles?.Play();

    [Callable]
    public void Stop() => m_Particles?.Stop();

    protected override void OnCreate() => m_Particles = GetComponent<ParticleSystem>();
}
