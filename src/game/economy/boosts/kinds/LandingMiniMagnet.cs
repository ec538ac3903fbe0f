/*
 * Supplies two pull radii, of which the one for collectables depends on whether the level last
 * loaded is a tutorial.
 */
namespace Zimbler.Economy;

/// <summary>Widens the pull of each landing.</summary>
public sealed class LandingMiniMagnet : BoostBase
{
    [Authored] private float m_CoinMagnetRadius;
    [Authored] private float m_CollectableMagnetRadius;
    [Authored] private float m_TutorialCollectableMagnetRadius;

    private bool m_TutorialLevel;

    public float CoinMagnetRadius => m_CoinMagnetRadius;

    public float CollectableMagnetRadius => m_TutorialLevel ? m_TutorialCollectableMagnetRadius : m_CollectableMagnetRadius;

    /// <summary>
    /// The flag is worked out anew at each load, and a level without meta counts as no tutorial.
    /// </summary>
    protected override void OnStart() => GameController.Instance.OnLevelLoaded += () =>
        m_TutorialLevel = GeneratedTrackManager.Instance.CurrentLevelMeta?.LevelType == LevelType.Tutorial;
}
