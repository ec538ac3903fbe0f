namespace Zimbler.Data;

// These only answer. Unlocking and granting are done by the game controller and the map.
public sealed partial class Sector
{
    /// <summary>In saga mode a level counts only once it has been finished in that mode.</summary>
    public bool AllLevelsComplete
    {
        get
        {
            var saga = IsSaga;
            return this.All(level => saga ? level.PersistentData.LevelComplete : level.PersistentData.LevelPlayed);
        }
    }

    /// <summary>Never true of a planet's first sector, which opens with the planet.</summary>
    public bool CanBeUnlocked => Prev is { } previous && (IsSaga ? previous.SectorComplete : previous.AllLevelsComplete);

    /// <summary>The stars that this sector asks for.</summary>
    public int GetNumMissionsToUnlock => Prev?.m_NumMissionsToUnlockNext ?? 0;

    /// <summary>Worked out from levels and stars; not the saved mark of the same name.</summary>
    public bool SectorComplete => AllLevelsComplete && Wallet.Stars >= m_NumMissionsToUnlockNext;

    public int NumSectorMissionsRewardCollected => Missions.Count(mission => mission.RewardCollected);

    public bool AllBonusMissionsRewardCollected => Missions.All(mission => mission.RewardCollected);

    public bool AllBonusMissionsComplete => Missions.All(mission => mission.IsComplete);

    /// <summary>A prize from the bucket, drawn anew at every read, or else the fixed reward.</summary>
    public StoreItem? SectorRewardItem => ReplicatorItemsManager.DrawReward(m_RandomRewardBucket) ?? m_Reward?.StoreItem;

    /// <summary>The fixed reward, or without one a prize from the bucket, drawn anew at every read.</summary>
    public StoreItem? BonusMissionsRewardItem => m_BonusMissionReward is { IsSet: true }
        ? m_BonusMissionReward.StoreItem
        : ReplicatorItemsManager.DrawReward(m_BonusMissionRandomRewardBucket);

    public bool SectorRewardAvailable => !PersistentData.RewardGivenOut && SectorComplete;

    public bool BonusRewardAvailable =>
        !PersistentData.BonusMissionsRewardGivenOut && AllBonusMissionsRewardCollected && BonusMissionsRewardItem != null;

    private static bool IsSaga => GameController.Instance != null && GameController.Instance.SagaEnable;
}
