/*
 * Passes a play or stop call to the particle systems whose group bears the given name. Both entry
 * points go through one search and differ only in the action they hand to it.
 */
namespace Zimbler.Presentation;

/// <summary>Lets animation events start and stop particles elsewhere, by the name of their group.</summary>
public sealed class ParticleRelay : Component
{
    [Authored] private List<ParticleGroup> m_Particles = [];

    [Callable]
    public void ParticlesPlay(string? name) => ForGroup(name, static particles => particles.Play());

    [Callable]
    public void ParticlesStop(string? name) => ForGroup(name, static particles => particles.Stop());

    private void ForGroup(string? name, Action<ParticleSystem> act)
    {
        foreach (ParticleGroup group in m_Particles)
        {
            // An empty name matches nothing, even a group left unnamed. The search runs on after a
            // match, so groups that share a name act together.
            if (!string.IsNullOrEmpty(name) && group.m_Name == name && group.m_Particles != null)
            {
                act(group.m_Particles);
            }
        }
    }

    public sealed class ParticleGroup
    {
        public string? m_Name;
        public ParticleSystem? m_Particles;

        public override string ToString() => m_Particles == null ? "(Missing)" : m_Particles.Name;
    }
}
