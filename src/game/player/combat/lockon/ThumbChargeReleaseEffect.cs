namespace Zimbler.Player;

/// <summary>The burst at the pointer when a shot is let go.</summary>
public sealed class ThumbChargeReleaseEffect : Component
{
    [Authored] private ParticleSystem[] m_ParticleSystems = [];

    public void SetColour(Colour colour)
    {
        foreach (ParticleSystem particles in m_ParticleSystems)
        {
            particles.StartColour = colour;
        }
    }

    public void Play() => Array.ForEach(m_ParticleSystems, static particles => particles.Play());

    public void Clear() => Array.ForEach(m_ParticleSystems, static particles => particles.Clear());
}
