namespace Zimbler.Player;

// What a landing does to the world: a puff of dust, a platform that gives way a little, and pickups that fly to him.
public sealed partial class PlayerController
{
    [Authored] private SceneObject[] m_LandParticles = [];
    [Authored] private float m_BounceingPlatformTime = 0.3f;
    [Authored] private Curve m_BounceingPlatformCurve = new();
    [Authored] private float m_CoinAttractionRadius = 3f;
    [Authored] private float m_CollectableAttractionRadius = 3f;

    private PickupMagnet m_Magnet = null!;
    private PlatformDip m_PlatformDip = null!;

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

    public void PlatformBounce(Transform platform) => m_PlatformDip.Begin(platform);

    public void LandingAttraction(float coinRadius, float collectableRadius) => m_Magnet.PullOnLanding(coinRadius, collectableRadius);

    private void AttractOnLanding()
    {
        if (BoostManager.Active<LandingMiniMagnet>() is { } magnet)
        {
            LandingAttraction(magnet.CoinMagnetRadius, magnet.CollectableMagnetRadius);
        }
        else
        {
            LandingAttraction(m_CoinAttractionRadius, m_CollectableAttractionRadius);
        }
    }

    private void UpdateConstantMagnet()
    {
        if (BoostManager.Active<ConstantMagnet>() is { } magnet)
        {
            m_Magnet.PullAllTheTime(magnet, CheckpointActive ? m_CheckpointStartPos.Z : float.NegativeInfinity);
        }
    }
}
