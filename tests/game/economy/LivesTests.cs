namespace Tests;

public sealed class LivesTests : StoreTest
{
    [Theory]
    [InlineData(false, 5)]
    [InlineData(true, 4)]
    public void OnceDeathsCountAFallCostsALifeThatAKillDoesNotReturnButTimeAwayDoes(bool deathsCount, int left)
    {
        Player.StartLevel("solarsystem01-world1-level0");
        new LevelDefinition(0, 0, 0, 3).FindLevel(LevelManager.Instance)!.PersistentData.LevelPlayed = deathsCount;

        Player.Die();
        Player.Wait(0.2f);
        KillAndBoot();
        Assert.Equal(left, Lives.NumberOfLives);

        Player.Kill();
        Clock.UtcNow += TimeSpan.FromMinutes(1);
        Player.Boot();

        // Read from the file: the lives must have come back without anybody asking for them.
        Assert.Equal(5, GameProgress.Instance.NumberOfLives.Value);
    }

    [Theory]
    [InlineData(2, 3.5, 5, -1.5)]
    [InlineData(2, 1.5, 4, 0.5)]
    [InlineData(2, -0.5, 2, 0.5)]
    [InlineData(0, -24 * 60, 0, 1)]
    [InlineData(5, -1, 5, 0)]
    [InlineData(9, 3, 9, -3)]
    public void LivesComeBackFromWhenTheyWereDueUpToTheFreeNumber(int lives, double minutesOverdue, int after, double minutesToNext)
    {
        (Lives.NumberOfLives, Lives.TimeForNextLife) = (lives, Clock.UtcNow.AddMinutes(-minutesOverdue).Ticks);

        Step(10);

        Assert.Equal(after, Lives.NumberOfLives);
        Assert.Equal(minutesToNext, new TimeSpan(Lives.TimeUntilNextLife).TotalMinutes, 0.01);
    }

    [Fact]
    public void LaterDeathsDoNotPostponeTheNextLifeAndNobodyGoesIntoDebt()
    {
        Player.Boot();
        Lives.SpendLife();
        long due = Lives.TimeForNextLife;
        Clock.Advance(30);

        Assert.Equal([true, true, true, true, false], Enumerable.Range(0, 5).Select(_ => Lives.SpendLife()));

        Assert.Equal((0, due, 5), (Lives.NumberOfLives, Lives.TimeForNextLife, GameProgress.Instance.LivesSpentSinceTeleporterUpdate.Value));
        Assert.Equal((1, 1), (Events("LastLifeSpent").Count(), Events("NoLivesPlay").Count()));
    }

    [Fact]
    public void EndlessLivesFillUpCostNothingAndAddUpToTheLastTick()
    {
        Lives.NumberOfLives = 0;
        Lives.StartInfiniteLives(20);
        Clock.Advance(10 * 60);
        Lives.StartInfiniteLives(30);
        Clock.Advance(40 * 60);

        Assert.Equal((true, 5, 0L), (Lives.SpendLife(), Lives.NumberOfLives, Lives.InfiniteLivesTimeRemaining));
        Clock.UtcNow += TimeSpan.FromTicks(1);
        Assert.Equal((true, 4), (Lives.SpendLife(), Lives.NumberOfLives));
    }

    [Fact]
    public void EachAdvertGivesOneLifeFewerUntilAQuarterOfAnHourHasPassed()
    {
        Assert.False(Lives.ReadyToShowAdvertLives);
        KillAndBoot();
        List<int> offers = [];
        while (Lives.ReadyToShowAdvertLives && offers.Count < 9)
        {
            offers.Add(Lives.LifesForAdValue);
            Lives.SetAdvertLivesLastCollected();
            Lives.AdLivesOverSeen();
        }

        Assert.Equal([5, 4, 3, 2, 1], offers);
        Clock.Advance(15 * 60);
        Assert.False(Lives.ReadyToShowAdvertLives);
        Clock.Advance(1);
        Assert.Equal((true, 5), (Lives.ReadyToShowAdvertLives, Lives.LifesForAdValue));
    }

    [Fact]
    public void WaitingForALifeAllocatesNothing()
    {
        Lives.SpendLife();
        Step(5);

        long before = GC.GetAllocatedBytesForCurrentThread();
        Step(100);

        Assert.Equal(before, GC.GetAllocatedBytesForCurrentThread());
    }
}
