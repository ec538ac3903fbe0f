/*
 * Tests how guest events take turns by the calendar, gather points, pay prize tiers and live
 * through clock jumps, kills and damaged saves. Time is simulated: a test sets Clock.UtcNow, and
 * where the running game has to notice a jump it also calls ServerTimeCheck.GetServerTime and runs
 * some frames. StartMarshal sets the clock, boots and then starts the event, in that order, and
 * Claim turns the two purchase callbacks into a bool that can be asserted.
 */
namespace Tests;

public sealed class LiveEventTests : GameTest
{
    /// <summary>The first hour of a week of the Space Marshal.</summary>
    private static readonly DateTime s_MarshalsWeek = new(2026, 1, 22, 0, 30, 0, DateTimeKind.Utc);

    /// <summary>
    /// Looked up on each use instead of kept in a field, so a test that boots again reads the event
    /// of the current EventManager.
    /// </summary>
    private static EventBase Marshal => Event(EventID.A01);

    [Fact]
    public void ExactlyOneGuestIsScheduledAtEveryHourOfThreeYears()
    {
        EventData[] guests = [.. new[] { EventID.A01, EventID.B01, EventID.C01 }.Select(id => EventDataManager.Instance.GetEventByID(id)!)];
        // The game's clock is itself the loop variable, because EventShouldBeActive takes no time.
        // Assert.Single fails on an hour with no guest as well as on one with two.
        for (Clock.UtcNow = new DateTime(2026, 1, 1, 0, 0, 0, DateTimeKind.Utc); Clock.UtcNow.Year < 2029; Clock.UtcNow += TimeSpan.FromHours(1))
        {
            Assert.Single(guests, guest => guest.EventShouldBeActive);
        }
    }

    [Fact]
    public void AWeekThatBeginsWhileTheGameRunsHasItsFullTimeAndEnds()
    {
        // Booting a day early puts the start of the week inside a running game. EndEvent must then
        // do nothing until the seven days are over, and StartEvent must not bring him back after
        // that.
        BootAt(s_MarshalsWeek.AddDays(-1));
        Clock.UtcNow = s_MarshalsWeek;
        Marshal.StartEvent();
        Marshal.IncrementEventPoints(40);
        Marshal.EndEvent();
        Assert.Equal((true, TimeSpan.FromDays(7) - TimeSpan.FromMinutes(30)), (Marshal.EventInProgress, Marshal.TimeRemaining));

        Clock.UtcNow = s_MarshalsWeek.AddDays(7);
        Marshal.EndEvent();
        Marshal.StartEvent();
        Assert.Equal((false, EventID.B01), (Marshal.EventInProgress, EventManager.Instance.ReadyEvent?.ID));
    }

    /// <summary>
    /// The guests' turns come round every 21 days, so -21 * 24 and 21 * 24 land in another visit of
    /// the same guest, while the other rows land at different distances from this one. The clock is
    /// put back before the result is checked.
    /// </summary>
    [Theory]
    [InlineData(-1)]
    [InlineData(-24)]
    [InlineData(-8 * 24)]
    [InlineData(-21 * 24)]
    [InlineData(-5 * 365 * 24)]
    [InlineData(7 * 24)]
    [InlineData(21 * 24)]
    public void AClockThatWasWrongForAMomentEndsNoVisit(int hours)
    {
        StartMarshal();
        Marshal.IncrementEventPoints(40);
        Clock.UtcNow += TimeSpan.FromHours(hours);
        ServerTimeCheck.GetServerTime();
        Run(0.5f);

        // In his next visit the ship would begin that.
        if (hours < 21 * 24)
        {
            Marshal.EndEvent();
            Marshal.StartEvent();
        }

        Clock.UtcNow -= TimeSpan.FromHours(hours);
        Marshal.EndEvent();
        Marshal.StartEvent();
        Assert.Equal((true, true, 40), (Marshal.EventInProgress, Marshal.ShouldBeActive, Marshal.UserData.PointsCollected));
    }

    [Fact]
    public void PointsFillTierAfterTierAndOneClaimPaysOne()
    {
        StartMarshal();
        int coins = Wallet.CurrencyCoins;
        // The first tier takes 30 points and the second 60. Of 100 points, claiming the first
        // leaves 70 towards the second, and 70 - 60 = 10 reach the third. A tier that does not
        // exist gives -1, and a filled tier is not unlocked until it is claimed.
        Marshal.IncrementEventPoints(100);
        Assert.True(Claim(Marshal));

        Assert.Equal((coins + 300, 1, 70, 60), (Wallet.CurrencyCoins, Marshal.CurrentRewardTier, Marshal.CurrentTierPointsCollected, Marshal.CurrentPointsNeeded));
        Assert.Equal((10, -1, true, false), (Marshal.TierPointsCollected(2), Marshal.TierPointsCollected(5), Marshal.RewardUnlocked(0), Marshal.RewardUnlocked(1)));
        Assert.Equal([true, false], [Claim(Marshal), Claim(Marshal)]);

        while (!Marshal.EventShouldBeComplete)
        {
            EventManager.Instance.CompleteCurrentRewardTier();
            Assert.True(Claim(Marshal));
        }

        Assert.Equal((330, false), (Marshal.UserData.PointsCollected, Claim(Marshal)));
        Assert.True(CharacterManager.Instance.GetCharacter("Deputy")!.Unlocked);
    }

    [Fact]
    public void WhoHasTheGuestsOutfitAtItsTopIsGivenSomethingElse()
    {
        StartMarshal();
        CharacterManager.CharacterData deputy = CharacterManager.Instance.GetCharacter("Deputy")!;
        Assert.Equal("Deputy", $"{Marshal.FirstPrizeOf(4)}");
        // With the outfit at its highest level the Deputy prize has nothing left to raise. Points
        // and tier are written directly to reach the last prize without claiming the four before
        // it.
        deputy.UserData.OutfitLevel = deputy.RarityData.TotalLevels;
        (Marshal.UserData.PointsCollected, Marshal.UserData.CurrentPrizeTier) = (330, 4);
        Assert.True(Claim(Marshal));
        Assert.Equal(1, GameProgress.Instance.GetReplicatorUserData("Prism").Tokens);
    }

    [Fact]
    public void AKillFindsThePrizeAndTheNextTierTogetherOrNeither()
    {
        // Set inside the scenario, after its boot, so that the payment is measured from the
        // balance that the claim starts with.
        int coins = 0;
        HashSet<(int Paid, int Tier)> found = [];
        foreach (MemoryDataFolder data in Player.DataAtEveryFrame(() =>
        {
            StartMarshal();
            coins = Wallet.CurrencyCoins;
            Marshal.IncrementEventPoints(30);
            Claim(Marshal);
            Run(0.5f);
        }))
        {
            Player.Kill(data);
            Player.Boot();
            found.Add((Wallet.CurrencyCoins - coins, Marshal.CurrentRewardTier));
        }

        // 30 points just fill the first tier, which pays 300 coins. (300, 0) would let the prize
        // be claimed twice and (0, 1) would lose it. Both allowed pairs must turn up, so the kills
        // have to fall on either side of the save.
        Assert.Equal([(0, 0), (300, 1)], found.Order());
    }

    [Theory]
    [InlineData("Zimbler", EventID.None, 8)]
    [InlineData("GlassKnight", EventID.None, 16)]
    [InlineData("Deputy", EventID.None, 24)]
    [InlineData("Zimbler", EventID.C01, 0)]
    public void AFinishGivesTheMarshalHisHitsTimesTheOutfitsBonus(string outfit, EventID eventLevel, int points)
    {
        Clock.UtcNow = s_MarshalsWeek;
        Player.StartLevel(FirstLevelScene);
        Marshal.StartEvent();
        CharacterManager.Instance.SetCharacter(outfit);
        Game.EventLevel = eventLevel;
        // The tiers add up to 8, the figure for Zimbler; the rows for GlassKnight and Deputy
        // expect two and three times that. In another guest's event level the Marshal gets
        // nothing.
        Array.ForEach([1, 1, 3, 3], Hero.ScoreManager.AddEnemyShotTier);

        Hero.LevelSummary();
        Assert.Equal((points, points), (Marshal.UserData.PointsCollected, Marshal.UserData.LastPointsCollected));
    }

    [Theory]
    [InlineData("not json", null)]
    [InlineData("""{"EventLevelGuids":null}""", null)]
    [InlineData("""{"EventLevelGuids":["gone"]}""", null)]
    [InlineData("""{"EventLevelGuids":["gone","<1>","<0>"]}""", 1)]
    [InlineData("""{"EventLevelGuids":["<unarmed>","<1>","<0>"]}""", 1)]
    public void TheLevelListSurvivesWhatWasSavedAndRefillsWhenItIsUsedUp(string saved, int? first)
    {
        StartMarshal();
        Sector beginning = LevelManager.Instance[0][0][0];
        beginning.ToList().ForEach(level => level.PersistentData.LevelPlayed = true);
        // Levels of the first sector do not qualify, even when played, which is why the
        // "<unarmed>" entry is passed over below.
        Assert.Null(Marshal.NextEventLevel);
        LevelField[] played = [.. beginning.Next!.Take(2)];
        Array.ForEach(played, level => level.PersistentData.LevelPlayed = true);
        Marshal.UserData.EventLevelGuids = saved.Replace("<unarmed>", beginning[0].Guid).Replace("<0>", played[0].Guid).Replace("<1>", played[1].Guid);

        LevelField next = Marshal.NextEventLevel!;
        // Without an expected index this compares next with itself, as a refill may pick either
        // level. The Single call below still catches a wrong pick: if next were neither of the
        // two, both would match and it would throw.
        Assert.Same(first is { } index ? played[index] : next, next);
        Marshal.PlayGame(next);
        Assert.Equal($$"""{"EventLevelGuids":["{{played.Single(level => level != next).Guid}}"]}""", Marshal.UserData.EventLevelGuids);

        Marshal.EventLevelGuids = [];
        Assert.Contains(Marshal.NextEventLevel, played);
    }

    [Fact]
    public void AHolidayPaysOnceADayAndFollowsTheClockWhileTheGameRuns()
    {
        BootAt(new DateTime(2026, 12, 22, 12, 0, 0, DateTimeKind.Utc));
        var holiday = EventManager.Instance.GetEvent<DailyRewardEvent>(EventID.X01)!;
        holiday.StartEvent();
        holiday.GiveAllRemainingTierPoints();
        Assert.True(Claim(holiday));
        // 17 hours on it is 05:00 UTC on the 23rd and still the old day; one hour later the next
        // reward opens. Turning the clock back neither lowers the tier nor offers a reward again.
        Assert.Equal((2, false), AfterHours(17));
        Assert.Equal((3, true), AfterHours(1));
        holiday.GiveAllRemainingTierPoints();
        Assert.Equal((3, false), AfterHours(-12));
        Assert.Equal((3, false), AfterHours(-24 * 7));
        Assert.Equal((3, false), AfterHours((24 * 7) + 12));
        Assert.Equal((9, true), AfterHours(24 * 7));

        holiday.GiveAllRemainingTierPoints();
        // Ending the event a month ahead and starting it again on the old date must not offer that
        // day's reward a second time.
        AfterHours(24 * 30);
        holiday.EndEvent();
        AfterHours(-24 * 30);
        holiday.StartEvent();
        Assert.Equal((9, false), AfterHours(1));

        (int, bool) AfterHours(int hours)
        {
            Clock.UtcNow += TimeSpan.FromHours(hours);
            ServerTimeCheck.GetServerTime();
            Run(0.5f);
            return (holiday.CurrentRewardTier, holiday.DailyRewardAvailable);
        }
    }

    private static EventBase Event(EventID id) => EventManager.Instance.GetEvent(id)!;

    private static bool Claim(EventBase liveEvent)
    {
        bool? paid = null;
        // One of the callbacks has to run before this call returns; otherwise paid is still null
        // and Value throws.
        liveEvent.PurchaseCurrentRewards(() => paid = true, () => paid = false);
        return paid!.Value;
    }

    private void BootAt(DateTime now)
    {
        Clock.UtcNow = now;
        Player.Boot();
    }

    private void StartMarshal()
    {
        BootAt(s_MarshalsWeek);
        Marshal.StartEvent();
    }
}
