namespace Zimbler.Presentation;

/// <summary>Starts particle systems somewhere in their round, so that copies of one effect are not in step.</summary>
public sealed class ParticleEffectRandomStart : Component
{
    [Authored] private List<ParticleSystem?> m_Particles = [];

    protected override void OnStart()
    {
        foreach (ParticleSystem? particles in m_Particles)
        {
            if (particles != null)
            {
                particles.Simulate(Chance.Range(0, particles.Duration));
            }
        }

        Enabled = false;
    }
}
