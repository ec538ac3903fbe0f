namespace Zimbler.Quests;

/// <summary>The Space Marshal counts hits on enemies. The riper the lock, the more a hit is worth.</summary>
public sealed class A01Event : EventBase
{
    [Authored] private int[] m_TierPointValues = new int[3];

    /// <summary>Nobody can be hit before this level. The map opens on a whole sector, so he leaves that one out.</summary>
    [Authored] private LevelDefinition m_ShootingLesson;

    protected override IEnumerable<LevelField> OfferedLevels
    {
        get
        {
            Sector? unarmed = m_ShootingLesson.GetSector(LevelManager.Instance);
            return base.OfferedLevels.Where(level => level.Sector != unarmed);
        }
    }

    /// <param name="tier">The lock-on's tier, from 1.</param>
    public int GetMultiplier(int tier, bool useOutfitMultiplier) =>
        m_TierPointValues.ElementAtOrDefault(tier - 1) * (useOutfitMultiplier ? CurrentMultiplier : 1);

    public override void IncrementEventPoints() => IncrementEventPoints(
        PlayerController.Instance.ScoreManager.EnemyShotTiers.Select((hits, index) => hits * GetMultiplier(index + 1, useOutfitMultiplier: false)).Sum());

    protected override void OnEventStarted()
    {
        base.OnEventStarted();
        PopuplateLevelList();
    }
}
