namespace Zimbler.Presentation;

/// <summary>Switches an effect off soon after its last particle has died.</summary>
public sealed class ParticleAutoDestruct : Component
{
    private const float SecondsBetweenLooks = 0.5f;

    /// <summary>What is switched off; left out, its own object.</summary>
    [Authored] private SceneObject? m_Parent;

    private ParticleSystem? m_Particles;
    private float m_Waited;

    protected override void OnEnable() => (m_Particles, m_Waited) = (GetComponent<ParticleSystem>(), 0);

    protected override void OnFrame()
    {
        if (m_Particles == null || (m_Waited += Time.DeltaTime) < SecondsBetweenLooks)
        {
            return;
        }

        m_Waited = 0;
        if (!m_Particles.IsAlive)
        {
            m_Particles = null;
            (m_Parent != null ? m_Parent : SceneObject).SetActive(false);
        }
    }
}
