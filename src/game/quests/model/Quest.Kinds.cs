/*
 * Names the sorts of quest and of experience award. The names in eQuestType must match class
 * names: QuestType reads CollectXPickups from QuestCollectXPickups, and AddActionQuest goes the
 * other way, so renaming one side alone breaks both.
 */
namespace Zimbler.Quests;

public abstract partial class Quest
{
    public enum eCategory
    {
        SectorMission,
        StoryTask,
        DailyChallenge,
        LevelMission,
    }

    public enum eQuestType
    {
        CompleteSpecificLevel, CompleteXLevels, ShootXEnemies, CollectXPickups, CollectXEnemyPickups,
        InteractXObjects, ScoreXPoints, CollectCollectibles, OpenReplicator, UseConsumable,
        ReachXMultiplier, GetXCriticalHits, UseXAbility, CollectXCoinSets, SpendXCurrency,
        PopXBubbles, FindXShipObjects, ScanPlanet, CollectCurrencyB, UpgradeCostume,
    }

    public enum eQuestXPType
    {
        RescueCharacter, FinishLevel, CompleteSector, CompleteQuest, UpgradeRoom, SingleCurrencyB,
        AllCurrencyB, AllHiddenRoutes, MissionEasy, MissionMedium, MissionHard, None,
    }
}
