/*
 * Plays laid-out courses through the real game and checks that coins, enemies and objects on the
 * track reach stars, toasts and story tasks. A course is text with one row per line, and it and
 * any quest file must be in place before the level is launched. The tests then wait for game
 * states or play to the summary, and compare the quest counts with what the run did.
 */
namespace Tests;

/// <summary>Missions that are met by playing: nothing here reports a deed by hand.</summary>
public sealed class MissionRunTests : SummaryTest
{
    /// <summary>
    /// Null as long as there is no level HUD, so it can be polled while a level is still loading.
    /// </summary>
    private static EventCollectToast? Toast => Game.LevelHUD != null ? Game.LevelHUD.GetComponentInChildren<EventCollectToast>() : null;

    [Fact]
    public void ThreeGoodRunsEarnThreeStarsAndTheSixtiethCoinIsCalledOut()
    {
        // 14 rows of 5 coins make 70, so the toast at the sixtieth comes before the coins run out.
        Start(string.Join('\n', Enumerable.Repeat("Wide coins:5", 14)));
        var stars = QuestManager.Instance.GetAllQuestsForLevel(Track.CurrentLevelField);
        for (int run = 1; run <= 4; run++)
        {
            Player.WaitUntil(() => Game.state == GameController.State.LevelGameplay);
            if (run == 2)
            {
                Player.PlayUntil(() => Toast != null, "the toast");
                Assert.Equal(60, Game.CoinsCollected);
            }

            PlayToSummary();
            WaitForMenu();
            // The stars are earned in order, one a run, and the fourth run adds none. TakeWhile
            // counts from the first star and stops at a gap, so a star collected out of turn would
            // fail here.
            Assert.Equal((Math.Min(run, 3), Math.Min(run, 3)), (Wallet.Stars, stars.TakeWhile(star => star.RewardCollected).Count()));
            Player.LeaveSummary("Play Again");
        }

        // The last "Play Again" has already left the summary, so the three stars must come back
        // from what was saved.
        Player.Kill();
        Player.Boot();
        Assert.Equal(3, Wallet.Stars);
    }

    [Theory]
    [InlineData(EventID.A01, "Wide HoveringBat", "Event_A01_Toast3")]
    [InlineData(EventID.B01, "Wide set", "Event_B01_Toast1 Event_B01_Toast2 Event_B01_Toast3")]
    public void AGuestCheersWhatHeCounts(EventID guest, string row, string lines)
    {
        Start($"Wide\nWide\nWide\nWide\n{row}\nWide");
        // Set by hand so that the guest is present whatever the date. The plain rows in front
        // leave time for this before the hero reaches the row that counts.
        EventManager.Find(guest)!.EventInProgress = true;
        Player.PlayUntil(() => Toast != null, "the toast");
        Assert.Contains(Toast!.GetComponentInChildren<Label>()!.Text, lines.Split(' ').Select(key => Texts.Of(key)));
    }

    /// <summary>
    /// Deeds are functions because coins and score are known only after the run. Each task text
    /// starts with the bare type name, since StoryTask writes the "$type" key in front of it.
    /// </summary>
    [Fact]
    public void EverythingOnTheTrackReportsToTheTaskThatAsksForIt()
    {
        (string Task, Func<int> Deeds)[] tasks =
        [
            (Pickups("Coin"), () => Game.CoinsCollected),
            (Pickups("CoinRing"), () => 1),
            (Pickups("SecretRoute"), () => 1),
            (Pickups("Resource1"), () => 1),
            (Objects("Trampoline"), () => 1),
            (Objects("Button"), () => 1),
            (Objects("Switch"), () => 1),
            (""" "QuestShootXEnemies", "m_NumberOfEnemies": 9 """, () => 1),
            (""" "QuestGetXCriticalHits", "m_NumberOfCriticalHits": 1 """, () => 1),
            (""" "QuestCollectXCoinSets", "m_NumberOfCoinSets": 9 """, () => 1),
            (""" "QuestScoreXPoints", "m_NumberOfPoints": 999999 """, () => Hero.ScoreManager.LevelScore),
            (""" "QuestReachXMultiplier", "m_MultiplierLevel": 1 """, () => 1),
            (""" "QuestUseConsumable", "m_NumberOfConsumables": 9, "m_Boost": { "m_Guid": "Shield" } """, () => 1),
            (""" "QuestCompleteXLevels", "m_NumberOfLevels": 9 """, () => 1),
        ];
        // Four tasks go to a group, numbered from 1: index 5 becomes Sector-0-1-2.
        string[] ids = [.. Enumerable.Range(0, tasks.Length).Select(index => $"Sector-0-{index / 4}-{(index % 4) + 1}")];
        AddFile("data/quests/quests.json", $$"""{ "m_Quests": [{{string.Join(',', tasks.Zip(ids, (task, id) => StoryTask(task.Task, id)))}}] }""");
        Lay("Wide coins\nWide set\nWide Resource1\nTrampolineX2 arc:CoinRing\n-\nWide\nButton\nWide secret:0\nWide\nWide | switch@3 shot\nWide\nWide\nWide\nWide HoveringBat\nWide");
        Player.Launch(FirstLevelScene);
        Player.WaitUntil(() => Game != null && Game.state == GameController.State.Intro);
        // Done during the intro, before play begins, with the boost taken from the quest itself so
        // that the two match.
        BoostManager.Instance.ActivateBoost(QuestDataManager.Instance.AllQuests.OfType<QuestUseConsumable>().Single().Boost!);

        PlayToSummary();

        // Joined into one string, so a failure shows the counts of all tasks side by side.
        Assert.Equal(
            string.Join(' ', tasks.Select(task => task.Deeds())),
            string.Join(' ', ids.Select(id => QuestManager.Instance.GetQuest(id)!.GetCompleteSubTaskCount)));

        static string Pickups(string type) => $""" "QuestCollectXPickups", "m_NumberOfPickups": 999, "m_PickupTypeRequired": true, "m_PickupType": "{type}" """;

        static string Objects(string type) => $""" "QuestInteractXObjects", "m_NumberOfObjects": 9, "m_ObjectTypeRequired": true, "m_ObjectType": "{type}" """;

        static string StoryTask(string task, string id) => $$"""
            { "$type": {{task}}, "m_QuestID": { "m_Guid": "{{id}}" }, "m_Category": "StoryTask", "m_StoryData": {},
              "m_Conditions": [{ "$type": "CurrentLevelAppearanceTrigger", "m_Level": {} }] }
            """;
    }
}
