/*
 * Ships a level table, two missions and a galaxy as data, so that the tests derived from this
 * class can reason about known numbers. The constructor adds the data and then has LevelManager
 * build its tree from it. After that, tests find nodes by guid or index, change their records with
 * Play and print lists of levels as one line of guids.
 */
namespace Tests;

/// <summary>
/// A small galaxy. Planet 0 has sectors of 2, 1, 1 and 1 levels ("a0" to "a4"), planet 1 of 1 each ("b0" to "b3") and opens
/// with "a1". The special system has "s0".
/// </summary>
public abstract class GalaxyTest : StaticDataTest
{
    protected GalaxyTest()
    {
        // Just a0 and a1 have an entry; the other levels stand for content without one. The path
        // of a0 supplies the name W1L3 in validation messages.
        AddFile("Resources/LevelMetaTable.json", """
            [
                { "m_Guid": "a0", "m_Path": "levels/W1L3.scene", "m_Meta": { "m_ZimbleBeansInLevel": 5, "m_SecretRoutesInLevel": 2 } },
                { "m_Guid": "a1", "m_Meta": { "m_ZimbleBeansInLevel": 1, "m_IsNightLevel": true } },
            ]
            """);
        // Each "$use" fills in the pattern with its own id. Both missions need 10 points and
        // belong to sector 1, so the other sectors have none.
        Ship<QuestDataManager>("""
            {
                "$patterns": {
                    "Mission": {
                        "$type": "QuestScoreXPoints", "m_NumberOfPoints": 10, "m_QuestID": { "m_Guid": "<id>" },
                        "m_Conditions": [{ "$type": "SectorUnlockedAppearanceTrigger", "m_Sector": 1 }],
                    },
                },
                "m_Quests": [{ "$use": "Mission", "id": "Sector-0-1-1" }, { "$use": "Mission", "id": "Sector-0-1-2" }],
            }
            """);
        // The sectors differ on purpose: sector 1 has both bucket and item for each reward, sector
        // 2 a bucket that does not exist, and sectors 0 and 3 no reward at all. The null before
        // the special planet checks that an empty slot keeps its index.
        Ship<LevelManager>("""
            {
                "$patterns": { "One": { "m_Levels": [{ "m_SceneGuid": "<level>" }] } },
                "m_ForcedSectorLocks": [{ "SolarSystem": 0, "Planet": 1, "Sector": 2 }],
                "m_Systems": [{ "m_SystemName": "S", "m_Planets": [
                    { "m_PlanetName": "P", "m_CurrencyBType": { "m_Guid": "Spotted" }, "m_LevelToUnlock": { "Planet": 9 }, "m_Sectors": [
                        { "m_SectorName": "Sec", "m_NumMissionsToUnlockNext": 2, "m_Levels": [{ "m_SceneGuid": "a0" }, { "m_SceneGuid": "a1" }] },
                        { "$use": "One", "level": "a2", "m_RandomRewardBucket": "Prism", "m_Reward": { "m_Guid": "Gems5" },
                          "m_BonusMissionRandomRewardBucket": "Prism", "m_BonusMissionReward": { "m_Guid": "Gems10" } },
                        { "$use": "One", "level": "a3", "m_RandomRewardBucket": "Lost", "m_Reward": { "m_Guid": "Gems5" },
                          "m_BonusMissionRandomRewardBucket": "Prism", "m_BonusMissionReward": { "m_Guid": "" } },
                        { "$use": "One", "level": "a4" },
                    ] },
                    { "m_GUID": "regular", "m_CurrencyBType": { "m_Guid": "Spotted" }, "m_LevelToUnlock": { "Level": 1 }, "m_Sectors": [
                        { "$use": "One", "level": "b0" }, { "$use": "One", "level": "b1" },
                        { "$use": "One", "level": "b2" }, { "$use": "One", "level": "b3" },
                    ] },
                ] }],
                "m_SpecialSystems": [{ "m_Planets": [null, { "m_GUID": "special", "m_Sectors": [{ "$use": "One", "level": "s0" }] }] }],
            }
            """);
        // The level table and the galaxy must have been added before this call, which builds the
        // tree from them.
        Galaxy.InitializeManager();
        AddRoster();
    }

    protected static LevelManager Galaxy => LevelManager.Instance;

    /// <summary>
    /// Finds regular levels only: for "s0" or an unknown guid the result is null in spite of the
    /// "!", and fails where it is used.
    /// </summary>
    protected static LevelField Level(string guid) => Galaxy.GetLevelByGuid(guid)!;

    /// <summary>
    /// A missing level becomes "-", so that gaps such as the neighbour of a last level stay
    /// visible.
    /// </summary>
    protected static string Guids(IEnumerable<LevelField?> levels) => string.Join(' ', levels.Select(level => level?.Guid ?? "-"));

    /// <summary>
    /// Handles the levels in the given order, which is also the order in which missing records are
    /// made. An empty text plays nothing. The flags are set directly, so counters for deaths or
    /// completions do not move.
    /// </summary>
    protected static void Play(string guids, bool complete = false)
    {
        foreach (var record in guids.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(guid => Level(guid).PersistentData))
        {
            record.LevelPlayed = true;
            // A later call without "complete" does not take back an earlier completion.
            record.LevelComplete |= complete;
        }
    }
}
