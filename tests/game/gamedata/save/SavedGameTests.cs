/*
 * Plays whole sessions of the game across a restart, to check that progress and the tuning sent by
 * the backend are still there afterwards. Each test starts a level, quits through World.Quit,
 * calls Restart and starts the level again before it reads the managers anew.
 */
namespace Tests;

public sealed class SavedGameTests : GameTest
{
    [Fact]
    public void TheSecondStartGoesOnWhereTheFirstQuit()
    {
        StartLevel();
        Assert.True(LevelManager.Instance[0][1][0].PersistentData.SectorUnlocked);
        Wallet.CurrencyCoins = 12;
        World.Quit();

        Restart();
        StartLevel();

        Assert.Equal((2, 12), (Settings.Instance.BootCount.Value, Wallet.CurrencyCoins));
        Assert.Equal(2, LevelManager.Instance[0][0][0][0].PersistentData.NumberOfTimesPlayed);
        Assert.Empty(DataFolder.List("set-aside"));
    }

    [Fact]
    public void AStartAsksOnceForEveryCollectionAndTheNextStillHasWhatTheBackendSent()
    {
        var asked = new List<string?>();
        LocalBackend.InstallSignedIn().Scripts["SampleEvent"] = request =>
        {
            asked.Add(request.Attributes.GetString("Collection"));
            // The inserted minus sign turns a positive count negative, so a WeekdayVideoCount
            // below zero shows that the backend's tuning is in use and not the local data.
            var tuning = LocalData.GetLocalStaticData(GenericDataManager.Collection).Replace("WeekdayVideoCount\":", "WeekdayVideoCount\":-");
            return BackendReply.Success(asked[^1] == "StaticData_GenericDataManager" ? ScriptData.Parse(tuning) : null);
        };
        StartLevel();

        // The distinct count rules out a collection that was asked for twice in place of another.
        Assert.Equal((StaticData.Count, StaticData.Count), (asked.Count, asked.Distinct().Count()));
        Assert.True(LevelManager.Instance.IsInitialized && QuestDataManager.Instance.DataValid);
        Assert.True(GenericDataManager.Instance.WeekdayVideoCount < 0);

        World.Quit();
        Restart();
        StartLevel();

        Assert.True(GenericDataManager.Instance.WeekdayVideoCount < 0);
    }
}
