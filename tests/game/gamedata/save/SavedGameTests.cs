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
}
