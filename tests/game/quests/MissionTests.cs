/*
 * Checks what a run's deeds leave in the quest file, and when missions are offered, kept in place
 * or replaced. StartWith writes a quest file with a single mission and starts the first level; Do
 * then turns words such as "checkpoint" or "600" into calls on the current LevelQuestLog. Progress
 * stays in that log during a run, where GetTotalRunProgress reads it, and is written to the quest
 * when the level finishes. Other tests use the game's own quests or play the level for real.
 */
using static Zimbler.Player.PlayerController;

namespace Tests;

/// <summary>A run's deeds on their way into the quest file, in the first level of the real game.</summary>
public sealed class MissionTests : GameTest
{
    private const string Level = """{ "System": 0, "Planet": 0, "Sector": 0, "Level": 0 }""";
    /// <summary>
    /// These fragments are JSON members without the braces. The optional ones begin with a comma so
    /// that they can be appended, and StartWith adds the rest of the quest.
    /// </summary>
    private const string Points = """ "$type": "QuestScoreXPoints", "m_NumberOfPoints": 1000 """;
    private const string InOneRun = """, "m_SingleLevel": true """;
    private const string Rings = """ "$type": "QuestCollectXPickups", "m_NumberOfPickups": 3, "m_PickupTypeRequired": true, "m_PickupType": "CoinRing" """;

    /// <summary>
    /// Read afresh on each use, because OnLoadComplete puts a new log in place of the old one.
    /// </summary>
    private static LevelQuestLog Log => QuestManager.LevelQuestLog;

    private static QuestManager Quests => QuestManager.Instance;

    /// <summary>
    /// A death takes back what came after the checkpoint: 600 + 500 = 1100 is written as 1000, the
    /// mission's goal. Without m_SingleLevel, runs add up: 600 + 50 + 100 = 750. With it, runs of
    /// 800 and 300 both fall short and nothing is written. A new start before the finish drops even
    /// the points kept at a checkpoint.
    /// </summary>
    [Theory]
    [InlineData(Points + InOneRun, "600 checkpoint 300 death revive 500 finish", 1000)]
    [InlineData(Points + InOneRun, "600 checkpoint 200 finish start 300 finish", 0)]
    [InlineData(Points, "600 checkpoint 300 death revive 50 finish start 100 finish", 750)]
    [InlineData(Points, "600 checkpoint start finish", 0)]
    [InlineData(Points + """, "m_CostumeLevelRequired": true, "m_CostumeLevel": 2 """, "600 finish", 0)]
    [InlineData(Points + """, "m_CostumeTags": ["Spooky"] """, "600 finish", 0)]
    [InlineData(Points + """, "m_CostumeTags": ["Green"], "m_CostumeTypeRequired": true, "m_CostumeType": "Common" """, "600 finish", 600)]
    [InlineData(Rings, "ring coin ring finish", 2)]
    [InlineData(Rings + InOneRun + """, "m_CheckCompleteOnlyFinish": true, "m_PickupRule": "NoMoreThan" """, "ring finish", 1)]
    [InlineData(Rings + InOneRun + """, "m_CheckCompleteOnlyFinish": true, "m_PickupRule": "EqualTo" """, "ring ring ring ring finish", 0)]
    [InlineData(""" "$type": "QuestCompleteXLevels", "m_NumberOfLevels": 5, "m_NoDeaths": true """, "death revive finish start finish", 1)]
    [InlineData(""" "$type": "QuestCompleteSpecificLevel", "m_Level": { "Level": 1 } """, "finish", 0)]
    [InlineData(""" "$type": "QuestReachXMultiplier", "m_MultiplierLevel": 3 """, "x2 x3 x4 finish", 2)]
    [InlineData(""" "$type": "QuestShootXEnemies", "m_NumberOfEnemies": 9, "m_EnemyTypeRequired": true, "m_TypeOfEnemy": "Bat" """, "Bat UFO Bat finish", 2)]
    public void OnlyWhatAFinishedRunHasKeptIsWritten(string task, string run, int written)
    {
        Quest mission = StartWith(task);
        foreach (string deed in run.Split(' '))
        {
            Do(deed);
        }

        Assert.Equal(written, mission.GetCompleteSubTaskCount);
    }

    [Theory]
    [InlineData(5, 59, true)]
    [InlineData(6, 0, false)]
    [InlineData(17, 59, false)]
    [InlineData(18, 0, true)]
    public void NightIsByThePlayersOwnClock(int hour, int minute, bool night)
    {
        // The zone is three hours ahead of UTC, so 18:00 for the player is 15:00 UTC and a check
        // against UTC would fail. Hours below 3 cannot be used as rows, as hour - 3 would be
        // negative.
        Clock.Zone = TimeZoneInfo.CreateCustomTimeZone("east", TimeSpan.FromHours(3), null, null);
        Clock.UtcNow = new DateTime(2026, 6, 10, hour - 3, minute, 0, DateTimeKind.Utc);
        Assert.Equal(night, new TimeOfDayQuestRestriction(eTimeOfDay.Night).CurrentlyValidForRestriction);
    }

    [Fact]
    public void ARealRunEarnsTheFirstStarAndMovesTheSectorsMissions()
    {
        Player.StartLevel(FirstLevelScene);
        LevelField level = Track.CurrentLevelField!;
        var stars = Quests.GetAllQuestsForLevel(level);
        Quest twoLevels = Quests.GetCurrentQuestsForSector(level.Sector)[0];

        Player.PlayToFinish();

        Assert.Equal([true, false, false], stars.Select(star => star.IsComplete));
        Assert.Same(stars[1], Quests.GetCurrentQuestForLevel(level, ignoreAvailability: false));
        // One finished level is half of this mission, so the same run counts for the star and for
        // the sector.
        Assert.Equal(0.5f, twoLevels.FractionComplete);
    }

    [Fact]
    public void AMissionKeepsItsPlaceUntilItIsCollected()
    {
        Player.Boot();
        Sector sector = LevelManager.Instance[0][0][0];
        var all = Quests.GetAllQuestsForSector(sector);

        Quests.SkipQuest(all[0]);
        Assert.True(all[0].IsComplete);
        // A completed mission still holds one of the three places; collecting it is what lets the
        // next one move up.
        Assert.Equal(all.Take(3), Quests.GetCurrentQuestsForSector(sector));

        QuestSaveFile.Instance.CollectQuest(all[0]);
        Assert.Equal(all.Skip(1), Quests.GetCurrentQuestsForSector(sector));
    }

    [Fact]
    public void SpendingCountsOnlyForAStoryTaskOnOffer()
    {
        Player.Boot();
        Quest task = QuestDataManager.Instance.AllQuests.OfType<QuestSpendXCurrency>().First();
        Quests.OnSpendCurrency(QuestSpendXCurrency.eCurrency.Coin, 50);
        // The task is not on offer before its levels are played, and coins spent now are not
        // credited later: the final count is 50, not 100. The 7 blue coins do not count either.
        Assert.Equal(0, task.GetCompleteSubTaskCount);

        LevelManager.Instance.Levels.ToList().ForEach(level => level.PersistentData.LevelPlayed = true);
        Assert.True(Quests.CharacterHasQuest(task.StoryData!.Character));
        Quests.OnSpendCurrency(QuestSpendXCurrency.eCurrency.BlueCoin, 7);
        Quests.OnSpendCurrency(QuestSpendXCurrency.eCurrency.Coin, 50);
        Assert.Equal(50, task.GetCompleteSubTaskCount);
    }

    [Fact]
    public void RammingAnEnemyUnderAShieldIsACriticalHit()
    {
        // Has to come before StartWith, which starts the level that reads this course.
        AddFile($"levels/{FirstLevelScene}.course", "* run\nStartLine\nWide\nWide\nWide HoveringBat\nWide\nWide\nWide\nFinish");
        Quest mission = StartWith(""" "$type": "QuestGetXCriticalHits", "m_NumberOfCriticalHits": 9 """);
        (Player.Dodges, Player.Gunner.Shoots, Hero.ShieldCount) = (false, false, 1);
        // With dodging and shooting off, the hero runs into the bat, and row 5 lies beyond it. The
        // run is not finished, so the hit is read from the log and not from the quest.
        Player.PlayToRow(5);
        Assert.Equal((0, 1), (Hero.ShieldCount, Log.GetTotalRunProgress(mission)));
    }

    [Fact]
    public void ALogThatWasReplacedNoLongerFollowsTheHero()
    {
        Quest mission = StartWith(Points);
        // Kept in a local, since Log returns the new one after OnLoadComplete.
        LevelQuestLog old = Log;
        old.LogScorePoints(5);
        Quests.OnLoadComplete();
        Do("start");
        Assert.Equal((5, 0), (old.GetTotalRunProgress(mission), Log.GetTotalRunProgress(mission)));
    }

    [Fact]
    public void ReportingACoinOrPointsAllocatesNothing()
    {
        Player.Boot();
        LevelManager.Instance.Levels.ToList().ForEach(level => level.PersistentData.LevelPlayed = true);
        Track.SetLevelScene(LevelManager.Instance[0][0][2][0]);
        Log.PlayerActionCallback(eAction.StartLevel);
        // With too few active quests the measurement would say little about the cost of reporting
        // to them.
        Assert.InRange(Quests.GetAllActiveQuests().Count(), 8, 20);
        // A first round lets one-time work, such as compiling the methods, happen before the
        // measurement.
        Report();

        long before = GC.GetAllocatedBytesForCurrentThread();
        Report();
        // The second reading is taken as an argument, before Assert.Equal runs, so the assertion's
        // own allocations are not counted.
        Assert.Equal(before, GC.GetAllocatedBytesForCurrentThread());

        // Being static, it cannot capture locals, so calling it creates no closure.
        static void Report()
        {
            Log.LogCollectPickup(QuestCollectXPickups.ePickupType.Coin);
            Log.LogScorePoints(10);
        }
    }

    /// <summary>Makes this task the only quest of the game, a mission of the first level, and starts that level.</summary>
    private Quest StartWith(string task)
    {
        AddFile("data/quests/quests.json", $$"""
            { "m_Quests": [{ {{task}}, "m_QuestID": { "m_Guid": "Level-0-0-0-Finish" }, "m_Category": "LevelMission",
              "m_Conditions": [{ "$type": "CurrentLevelAppearanceTrigger", "m_Level": {{Level}} }] }] }
            """);
        Player.StartLevel(FirstLevelScene);
        return QuestDataManager.Instance.AllQuests.Single();
    }

    private static void Do(string deed)
    {
        switch (deed)
        {
            case "start":
                Log.PlayerActionCallback(eAction.StartLevel);
                break;
            case "checkpoint" or "death" or "revive":
                Log.PlayerActionCallback(Enum.Parse<eAction>(deed, ignoreCase: true));
                break;
            // The first finish goes through the hero. "start" only informs the log and leaves him
            // in the Finish state, so a later finish is reported straight to the quest manager.
            case "finish" when Hero.PlayerState != eState.Finish:
                Hero.LevelSummary();
                break;
            case "finish":
                Quests.OnLevelComplete();
                break;
            case "coin" or "ring":
                Log.LogCollectPickup(deed == "coin" ? QuestCollectXPickups.ePickupType.Coin : QuestCollectXPickups.ePickupType.CoinRing);
                break;
            // Matches exactly two characters and takes one digit: "x3" gives '3' - '0' = 3.
            case ['x', var times]:
                Log.LogMultiplierReached(times - '0');
                break;
            case "Bat" or "UFO":
                Log.LogShootEnemy(Enum.Parse<EnemyHandler.eEnemyType>(deed));
                break;
            default:
                // Anything else must be a number of points; a misspelt deed throws here and fails
                // the test.
                Log.LogScorePoints(int.Parse(deed));
                break;
        }
    }
}
