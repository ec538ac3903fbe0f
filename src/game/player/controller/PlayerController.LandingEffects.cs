namespace Zimbler.Player;

// What a landing does to the world: a puff of dust, and a platform that gives way a little.
public sealed partial class PlayerController
{
    [Authored] private SceneObject[] m_LandParticles = [];
    [Authored] private float m_BounceingPlatformTime = 0.3f;
    [Authored] private Curve m_BounceingPlatformCurve = new();

    private Transform? m_BounceingPlatform;
    private Vector3 m_BounceingPlatformPosition;
    private float m_BounceingPlatformTimer;

    /// <summary>Plays the first of the effects that is idle.</summary>
    public static void LandingEffect(SceneObject[] effects, Vector3 position)
    {
        foreach (SceneObject effect in effects)
        {
            ParticleSystem? particles = effect.GetComponentInChildren<ParticleSystem>();
            if (particles != null && !particles.IsPlaying)
            {
                effect.Transform.LocalPosition = position;
                particles.Play();
                return;
            }
        }
    }

    public void PlatformBounce(Transform platform)
    {
        m_BounceingPlatform = platform;

        // In its parent's space, for a mover may carry it off meanwhile.
        m_BounceingPlatformPosition = platform.LocalPosition;
        m_BounceingPlatformTimer = 0f;
    }

    private void UpdatePlatformBounce()
    {
        if (m_BounceingPlatform == null)
        {
            return;
        }

        m_BounceingPlatformTimer += PlayerDeltaTime;
        if (m_BounceingPlatformTimer < m_BounceingPlatformTime)
        {
            float dip = m_BounceingPlatformCurve.Evaluate(m_BounceingPlatformTimer / m_BounceingPlatformTime);
            m_BounceingPlatform.LocalPosition = m_BounceingPlatform.LocalPosition.WithY(m_BounceingPlatformPosition.Y - dip);
        }
        else
        {
            m_BounceingPlatform.LocalPosition = m_BounceingPlatformPosition;
            m_BounceingPlatform = null;
        }
    }
}
