/*
 * Holds the authored data of one sector and counts what its levels and missions offer against what
 * the player has achieved. Levels supply beans, routes and runs through their records, and
 * QuestManager supplies the missions; Planet sums the results. The rules for unlocking and rewards
 * build on the same fields.
 */
namespace Zimbler.Data;

/// <summary>A handful of levels with their missions and rewards.</summary>
[JsonVersion("Sector.v1")]
public sealed partial class Sector : NavNode<Sector, Planet, LevelField>
{
    [NotNull, StringMinLength(1)] private string? m_SectorName;
    private InspectorLocalisation m_LocalisedSectorName;
    /// <summary>
    /// Also a condition for this sector's own SectorComplete, where it is compared with all the
    /// stars in the wallet.
    /// </summary>
    [GteInt(0)] private int m_NumMissionsToUnlockNext;
    /// <summary>
    /// When this bucket yields a prize, it wins over m_Reward. For the bonus missions the order is
    /// reversed: a fixed reward that is set wins over the bucket.
    /// </summary>
    [PrizeBucket] private string? m_RandomRewardBucket;
    private StoreItemIDField? m_Reward;
    [PrizeBucket] private string? m_BonusMissionRandomRewardBucket;
    private StoreItemIDField? m_BonusMissionReward;
    [NotNull(Elements = true), MinSize(1), Validate] private LevelField[]? m_Levels;

    public Planet Planet => Parent;

    public string? InspectorName => m_SectorName;

    public string SectorName => m_LocalisedSectorName.LocalisedText;

    /// <summary>The stars that the next sector asks for.</summary>
    public int NumMissionsToUnlockNext => m_NumMissionsToUnlockNext;

    public int ZimbleBeansInSector => this.Sum(level => level.ZimbleBeansInLevel);

    public int PlayersZimbleBeans => this.Sum(level => level.PersistentData.ZimbleBeansCollectedCount);

    public int SecretRoutesInSector => this.Sum(level => level.SecretRoutesInLevel);

    public int PlayersSecretRoutes => this.Sum(level => level.PersistentData.SecretRoutesCollectedCount);

    public int MissionsInSector => Missions.Count;

    public int MissionsComplete => Missions.Count(mission => mission.IsComplete);

    public int LevelsInSector => Length;

    /// <summary>
    /// Counts levels finished in any mode, so in saga mode it can equal LevelsInSector while
    /// AllLevelsComplete is still false.
    /// </summary>
    public int LevelsComplete => this.Count(level => level.PersistentData.LevelPlayed);

    public int NumberOfRuns => this.Sum(level => level.PersistentData.NumberOfTimesPlayed);

    /// <summary>
    /// Each bean, route, mission and level weighs the same: 30 beans, 3 routes, 3 missions and 5
    /// levels make 41. TotalCompleted must add up the same four kinds for the two to be comparable.
    /// </summary>
    public int TotalToCompleteInSector => ZimbleBeansInSector + SecretRoutesInSector + MissionsInSector + LevelsInSector;

    public int TotalCompleted => PlayersZimbleBeans + PlayersSecretRoutes + MissionsComplete + LevelsComplete;

    public SectorUserData PersistentData => SectorUserData.Factory(this);

    protected override LevelField[]? ChildGroup => m_Levels;

    private IReadOnlyList<Quest> Missions => QuestManager.MissionsOf(this);

    public override string ToString() => m_SectorName ?? "(Missing Name)";
}
