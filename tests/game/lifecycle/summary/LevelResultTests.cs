using State = Zimbler.Lifecycle.GameController.State;

namespace Tests;

public sealed class LevelResultTests : SummaryTest
{
    [Fact]
    public void AFirstFinishIsRecordedAndReportedAndASecondOnlyCounts()
    {
        Start(Rich);
        Record.OnPlayerDied();
        int purse = Wallet.CurrencyCoins;
        Player.PlayToFinish();
        (long first, int score, int coins) = (Time.UtcNow.Ticks, Hero.ScoreManager.LevelScore, Game.CoinsCollected);

        Assert.Equal((true, first, 0, score), (Record.LevelComplete, Record.DateFirstCompleted, Record.NumberOfDeathsSinceLastComplete, Record.HighScore));
        Assert.Equal((purse + coins, score, 0b11L, 1L), (Wallet.CurrencyCoins, CharacterManager.Instance.CurrentCharacter.XP, Record.RawZimbleBeansCollected, Record.RawSecretRoutesCollected));

        Player.LeaveSummary();
        PlayToSummary();

        Assert.Equal((first, 2, 0b11L), (Record.DateFirstCompleted, Record.NumberOfTimesCompleted, Record.RawZimbleBeansCollected));
        string[] story = ["RunStart", "LevelComplete", "LevelExit", "RunStart"];
        Assert.Equal(story, LocalAnalytics.Events.Where(entry => entry.Service == KestraneMetrics.CAT_FLURRY).Select(entry => entry.Name).Where(story.Contains));
        Assert.Matches("LevelCompleted=Mossbell 0 RunsToLevelComplete=1 DaysSinceLevelComplete=0 TimeToLevelComplete=[45]$", Sent("LevelComplete")[0]);
        Assert.Matches(
            $"RunLevel=Mossbell 0 RunCurrencyA={coins} RunCurrencyB=2 Score={score} CoinSequencesCompleted=0 RunEndedEarly=No RunDeathCount=0 RunAverageFPS=60",
            Sent("LevelExit")[0]);
        Assert.Contains("Flurry LevelExit", DataFolder.ReadText("analytics.log"));
    }

    [Fact]
    public void FinishingEachLevelOnceCompletesTheSectorAndOpensTheNext()
    {
        Player.FramesPerSecond = 20f;
        Player.Boot();
        foreach (Quest mission in QuestManager.MissionsOf(FirstSector).Take(FirstSector.NumMissionsToUnlockNext))
        {
            QuestManager.Instance.SkipQuest(mission);
            QuestSaveFile.Instance.CollectQuest(mission);
        }

        foreach (LevelField level in FirstSector)
        {
            Assert.False(FirstSector.PersistentData.SectorComplete || FirstSector.Next!.CanBeUnlocked);
            Lay(Bare, level.Index);
            Track.SetLevelScene(level);
            UI.Instance.PlayGameWithoutCalibration(day: true);
            PlayToSummary();
            Player.LeaveSummary();
            Player.WaitUntil(() => !UI.Instance.IsLoadingMainMenu);
            level.PersistentData.DateFirstCompleted -= TimeSpan.FromDays(1.5).Ticks;
        }

        Assert.Equal((true, true, State.MainMenu), (FirstSector.PersistentData.SectorComplete, FirstSector.Next!.CanBeUnlocked, Game.state));
        Assert.Matches("SectorCompleted=World1_Sector0 RunsToSectorComplete=4 DaysSinceSectorComplete=0", Assert.Single(Sent("SectorComplete")));
        Assert.Contains("DaysSinceLevelComplete=1.5", Sent("LevelComplete")[3]);
    }

    [Fact]
    public void ADeveloperCompletesTheGateLevelAtOnce()
    {
        Player.Boot();
        Game.Collect(2, "ZimbleBean");
        Game.SaveLevelDataCollectEverything(FirstSector[0]);
        Game.SaveLevelDataCollectEverything(FirstSector[2]);

        // The first level has no beans.
        Assert.True(FirstSector[0].PersistentData.LevelComplete);
        Assert.Equal([0, 0b100], new[] { 0, 2 }.Select(level => FirstSector[level].PersistentData.RawZimbleBeansCollected));
    }
}
