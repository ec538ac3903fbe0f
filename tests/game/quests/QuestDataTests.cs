/*
 * Reads quests from short JSON and checks their rules: how many restrictions fit, where progress
 * comes from, when a quest is offered and how much experience it earns. The progress and condition
 * tests measure a quest, call MakeProgress to change the galaxy and the quest save, and measure
 * the same quest again. Their expected values therefore depend on what MakeProgress does.
 */
namespace Tests;

public class QuestDataTests : GalaxyTest
{
    [Theory]
    [InlineData("SectorMission", false)]
    [InlineData("LevelMission", true)]
    public void OnlyALevelMissionHasRoomForThreeRestrictions(string category, bool valid)
    {
        var quest = Read<Quest>($$"""
            { "$type": "QuestShootXEnemies", "m_Category": "{{category}}", "m_SingleLevel": true, "m_CostumeType": "Epic",
              "m_EnemyTypeRequired": true, "m_TypeOfEnemy": "Bat", "m_CostumeLevelRequired": true, "m_CostumeLevel": 3 }
            """);
        var result = new ValidationResultBuilder();
        quest.Validate(result);

        // The costume type is set without its m_CostumeTypeRequired switch, so it adds no
        // restriction. The list holds two entries, yet the count below is 3; m_SingleLevel is the
        // only other switch set.
        Assert.Equal([new CostumeLevelQuestRestriction(3), new EnemyTypeQuestRestriction(EnemyHandler.eEnemyType.Bat)], quest.Restrictions);
        Assert.Equal((3, valid), (quest.RestrictionCount, result.Valid));
    }

    [Theory]
    [InlineData("""{ "$type": "QuestScanPlanet", "m_Planet": 1 }""", 0, 1)]
    [InlineData("""{ "$type": "QuestCollectCurrencyB", "m_NumPreviouslyCollectedPickups": 1 }""", -1, 2)]
    [InlineData("""{ "$type": "QuestCompleteSpecificLevel", "m_CompleteIfEverFinishedLevel": true }""", 0, 1)]
    [InlineData("""{ "$type": "QuestCompleteSpecificLevel" }""", 0, 0)]
    public void SomeTasksReadTheirProgressFromTheGalaxy(string json, int before, int after)
    {
        var quest = Read<Quest>(json);
        // The bean case starts at -1 because one bean counts as collected earlier and none is
        // found yet; the three from MakeProgress make it 3 - 1 = 2. A finished level counts only
        // where m_CompleteIfEverFinishedLevel is set.
        Assert.Equal(before, quest.GetCompleteSubTaskCount);

        MakeProgress();
        Assert.Equal(after, quest.GetCompleteSubTaskCount);
    }

    [Fact]
    public void ATaskWithNothingToDoIsWhole()
    {
        var quest = Read<Quest>("""{ "$type": "QuestCollectCurrencyB", "m_NumberOfPickups": 0 }""");
        // With a total of zero, the fraction is 1 rather than the result of 0 / 0.
        Assert.Equal((0, 1f, 100), (quest.GetTotalSubTaskCount, quest.FractionComplete, quest.PercentageComplete));
    }

    [Theory]
    [InlineData("SectorUnlocked", """ "m_Planet": 1 """, false, true)]
    [InlineData("SectorUnlocked", """ "m_Planet": 5 """, false, false)]
    [InlineData("SectorComplete", """ "m_Planet": 1 """, false, false)]
    [InlineData("LevelComplete", """ "m_Level": { "Level": 0 } """, false, true)]
    [InlineData("LevelUnlocked", """ "m_Level": { "Level": 1 } """, false, true)]
    [InlineData("CurrentLevel", """ "m_Level": { "Sector": 3 } """, true, true)]
    [InlineData("TaskComplete", """ "m_QuestID": { "m_Guid": "Sector-0-1-1" } """, false, true)]
    [InlineData("TaskComplete", """ "m_QuestID": { "m_Guid": "Sector-0-1-2" } """, false, false)]
    public void AQuestIsOfferedWhenItsConditionsAreMet(string kind, string fields, bool before, bool after)
    {
        var quest = Read<Quest>($$"""{ "$type": "QuestScoreXPoints", "m_Conditions": [{ "$type": "{{kind}}AppearanceTrigger", {{fields}} }] }""");
        Assert.Equal(before, quest.QuestIsAvailable);

        // Planet 1 is unlocked by this but not completed, and planet 5 stays locked. Both missions
        // of the TaskComplete cases gain progress, but only the first quest of the list is
        // collected.
        MakeProgress();
        Assert.Equal(after, quest.QuestIsAvailable);
    }

    /// <summary>
    /// Ship levels count from 1, so level 2 reads the second entry, 8, while 0 and 3 lie outside
    /// the list and give 0. The kind None gives 0, and the number 40 falls back to the list for
    /// completed quests.
    /// </summary>
    [Theory]
    [InlineData(Quest.eQuestXPType.MissionHard, 2, 8)]
    [InlineData(Quest.eQuestXPType.MissionHard, 0, 0)]
    [InlineData(Quest.eQuestXPType.MissionHard, 3, 0)]
    [InlineData(Quest.eQuestXPType.None, 1, 0)]
    [InlineData((Quest.eQuestXPType)40, 1, 3)]
    public void ExperienceIsReadByKindAndShipLevel(Quest.eQuestXPType type, int level, int xp) => Assert.Equal(
        xp,
        Read<QuestDataManagerCache>("""{ "m_QuestXPEarned": { "m_MissionHardXPEarned": [7, 8], "m_CompleteQuestXPEarned": [3] } }""").XPEarned(type, level));

    private static void MakeProgress()
    {
        Play("a0", complete: true);
        // Three set bits stand for three found beans, which the bean case above counts.
        Level("a0").PersistentData.SetZimbleBeanData(0b111);
        Galaxy[0][1].PersistentData.PlanetUnlocked = true;
        var missions = QuestDataManager.Instance.AllQuests.ToList();
        missions.ForEach(mission => QuestSaveFile.Instance.AddToQuestProgress(mission, 10));
        QuestSaveFile.Instance.CollectQuest(missions[0]);
    }
}
