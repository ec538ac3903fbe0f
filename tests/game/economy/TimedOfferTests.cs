/*
 * Covers the bundles that the shop offers for a limited time and the featured slots that sell out
 * for a day. The selector puts a bundle on offer until it expires, and CheckForChange or a new
 * boot moves it on to the next one. Some tests use the shipped bundles, while others call
 * ShipBundles for a shop with just Starter and Daily, so that turns and limits can be counted.
 * Time passes by changes to Clock.UtcNow, mostly within one session. The condition tests set up a
 * player or event record and ask single conditions about it.
 */
using static Zimbler.Economy.DynamicStoreItemCollection;

namespace Tests;

public sealed class TimedOfferTests : StoreTest
{
    private static string? Promoted => StoreDataManager.Instance.PromotedBundle?.Name;

    [Fact]
    public void OverSomeDaysWithRestartsTheShopChangesItsBundleAndRemembersWhatWasBought()
    {
        Player.Boot();
        // The order matters: the flag is set after the boot, and the reads of the offers that
        // follow clear it.
        Assert.True(History.HasUnseenOffers);
        Assert.Equal(("StarterBundle", "SecondWindBundle"), (Promoted, Lives.LivesBundle!.Name));
        Assert.Null(Selector.GetBundle(eStoreFrontType.Event));
        // Eleven full hours are left because the test clock starts shortly after noon and the
        // bundle ends at midnight.
        Assert.Equal((false, 11), (History.HasUnseenOffers, Bundle("Starter").TimeRemaining.Hours));

        // The 44 gems have to last for both bundles bought in this test.
        Money = (0, 44);
        Buy(Bundle("Starter"));
        KillAndBoot();
        // The bought bundle isn't replaced on the same day, not even by a restart.
        Assert.Null(Promoted);

        Assert.Equal("DailyBundle", PromotedAfter(days: 1));
        Assert.Equal("SecondHelpingBundle", PromotedAfter(days: 1));
        Buy(Bundle("SecondHelping"));
        Assert.Equal(["bought", "bought"], Answers);
        Assert.Equal(2, Tokens("Gold"));
        Assert.Equal("WelcomeBackBundle", PromotedAfter(days: 7));
        Assert.Equal("DailyBundle", PromotedAfter(days: 1));

        // Quits, moves the clock while the game is closed and boots again. Every such visit must
        // bring unseen offers, checked before Promoted is read because reading clears the flag.
        string? PromotedAfter(int days)
        {
            Player.Quit();
            Clock.UtcNow += TimeSpan.FromDays(days);
            Player.Boot();
            Assert.True(History.HasUnseenOffers);
            return Promoted;
        }
    }

    [Fact]
    public void BundlesTakeTurnsAndOneThatKeepsExpiringCountsAsRejected()
    {
        ShipBundles("SameBundleTillExpiry");
        List<string?> offered = [];
        for (int day = 0; day < 6; day++)
        {
            offered.Add(Promoted);
            // Starter appears on days 0, 2 and 4. Its limit is three appearances, so it counts as
            // rejected from day 5, once the third has expired without a purchase.
            Assert.Equal(day >= 5, Bundle("Starter").BundleRejected);
            // Within the day a check must change nothing. After midnight two checks report a
            // change and the third finds none.
            Assert.False(Selector.CheckForChange());
            Clock.UtcNow += TimeSpan.FromDays(1);

            // First the expiry, then the next one.
            Assert.Equal((true, true, false), (Selector.CheckForChange(), Selector.CheckForChange(), Selector.CheckForChange()));
        }

        Assert.Equal(["Starter", "Daily", "Starter", "Daily", "Starter", "Daily"], offered);
    }

    /// <summary>
    /// Starter is bought in all three rows. The setting decides whether it stays on show, gives way
    /// to Daily or leaves the place empty.
    /// </summary>
    [Theory]
    [InlineData("SameBundleTillExpiry", "Starter")]
    [InlineData("NextBundleTimeResets", "Daily")]
    [InlineData("NoBundleTillExpiry", null)]
    public void APurchaseKeepsReplacesOrRemovesTheBundleUntilMidnight(string behaviour, string? next)
    {
        ShipBundles(behaviour);
        Buy(StoreDataManager.Instance.PromotedBundle!, save: false);

        Assert.Equal(next, Promoted);
        Assert.All(Selector.GetBundles(), bundle => Assert.Equal(Clock.UtcNow.Date.AddDays(1), bundle.ExpiryTime));
        // Starter allows one purchase, so it's no longer available even where it stays on show
        // until midnight.
        Assert.False(Bundle("Starter").IsAvailable);
    }

    [Fact]
    public void APlaceThatNeverChangesShowsOnlyWhatItIsGivenAndAlwaysFromTheNewestData()
    {
        // With "Never" the selector doesn't choose a bundle itself, so the place is empty until
        // AddBundle fills it.
        ShipBundles("SameBundleTillExpiry", "Never");
        Assert.Null(Promoted);
        Assert.Equal(TimeSpan.Zero, Bundle("Daily").TimeRemaining);
        Selector.AddBundle(Bundle("Daily"), eStoreFrontType.Main, Clock.UtcNow, 72);
        // Adding the same bundle again for one hour must neither shorten the 72 hours nor list it
        // twice: after 71 hours there is still a single entry.
        Selector.AddBundle(Bundle("Daily"), eStoreFrontType.Main, Clock.UtcNow, 1);
        Clock.UtcNow += TimeSpan.FromHours(71);
        DynamicStoreItem old = Assert.Single(Selector.GetBundles());
        // Starter is added while Daily is still running and must not take its place as the
        // promoted bundle.
        Selector.AddBundle(Bundle("Starter"), eStoreFrontType.Main, Clock.UtcNow, 1);

        // Loading the data again makes new item objects. The bundle on offer must then be the new
        // object, or the shop would go on showing old data.
        StoreDataManager.Instance.UpdateLocalData(LocalData.GetLocalStaticData(StoreDataManager.Collection), null);

        Assert.NotSame(old, Bundle("Daily"));
        Assert.Same(Bundle("Daily"), StoreDataManager.Instance.PromotedBundle);
        // 71 + 1 hours reach the end of Daily's 72, and Starter's single hour ends at the same
        // moment, so nothing is left.
        Clock.UtcNow += TimeSpan.FromHours(1);
        Assert.Null(Promoted);
    }

    /// <summary>
    /// The rows sit on both sides of a limit where they can: 100 coins meet "at most 100" but 101
    /// gems don't, and three days of play meet 3 but not 4. One death meets "at least 1" and fails
    /// 2. A planet or solar system numbered 9 leaves its condition unmet.
    /// </summary>
    [Theory]
    [InlineData("'LowResources', 'm_Resource': 'Coins', 'm_LessOrEqualTo': 100", true)]
    [InlineData("'LowResources', 'm_Resource': 'Gems', 'm_LessOrEqualTo': 100", false)]
    [InlineData("'LowResources', 'm_Resource': 'Lives', 'm_LessOrEqualTo': 4", false)]
    [InlineData("'StorePlayerType', 'm_OnlyShowForTheseTypes': 5", false)]
    [InlineData("'StorePlayerType', 'm_OnlyShowForTheseTypes': 3", true)]
    [InlineData("'LongTimeAway', 'm_DaysAway': 2", false)]
    [InlineData("'LongTimeAway', 'm_DaysAway': 1", true)]
    [InlineData("'DaysSinceStartedPlaying', 'm_DaysGreaterOrEqualTo': 3", true)]
    [InlineData("'DaysSinceStartedPlaying', 'm_DaysGreaterOrEqualTo': 4", false)]
    [InlineData("'WorldIncomplete', 'm_Planet': 0", true)]
    [InlineData("'WorldIncomplete', 'm_Planet': 9", false)]
    [InlineData("'DiedManyTimesInCurrentSector', 'm_Planet': 0, 'm_TimesDiedAtLeast': 1", true)]
    [InlineData("'DiedManyTimesInCurrentSector', 'm_Planet': 0, 'm_TimesDiedAtLeast': 2", false)]
    [InlineData("'DiedManyTimesInCurrentSector', 'm_SolarSystem': 9", false)]
    [InlineData("'BundlePurchased', 'm_PurchasedBundle': { 'm_Guid': 'Coins90' }", false)]
    public void ConditionsLookAtThePlayer(string json, bool satisfied)
    {
        Player.Boot();
        Money = (100, 101);
        MiscData.Instance.AddMetaValue(1000);
        Settings.Instance.FirstPlayedDate = Clock.UtcNow.Ticks;
        Settings.Instance.OnBoot();
        Clock.UtcNow += TimeSpan.FromDays(3);
        // The second OnBoot stands for a new visit three days later, without restarting the whole
        // game.
        Settings.Instance.OnBoot();
        LevelField first = LevelManager.Instance.Levels.First();
        first.PersistentData.OnPlayerDied();

        Assert.Equal(satisfied, Condition(json).IsSatisfied);
    }

    [Fact]
    public void EventConditionsFollowTheEventsRecord()
    {
        Player.Boot();
        DynamicStoreCondition active = Condition("'EventIsActive', 'm_EventID': 'B01'");
        DynamicStoreCondition tier = Condition("'ReachedEventTier', 'm_EventID': 'B01', 'm_RewardTierReached': 2");
        EventUserData record = GameProgress.Instance.GetEventUserData("B01");

        (record.InProgress, record.CurrentPrizeTier) = (true, 1);
        Assert.Equal((true, false), (active.IsSatisfied, tier.IsSatisfied));
        (record.EventComplete, record.CurrentPrizeTier) = (true, 2);
        // InProgress is still true here, so it's the completed flag that ends the active state.
        // The tier condition compares with "at least": 1 is below the required 2, and 2 meets it.
        Assert.Equal((false, true), (active.IsSatisfied, tier.IsSatisfied));
    }

    [Fact]
    public void AFeaturedSlotKeepsItsItemAndIsSoldOutUntilMidnight()
    {
        Assert.Null(History.GetCurrentFeaturedItem(2));
        History.SetCurrentFeaturedItem(2, Item("FeaturedLives"));
        // Clearing the mark here means that the dirty state asserted below comes from the purchase
        // and not from setting the item.
        History.IsDirty = false;
        // This is 23:59, so the 60 seconds added later land exactly on midnight.
        Clock.UtcNow = Clock.UtcNow.Date.AddMinutes(24 * 60 - 1);

        History.PurchaseFeaturedItem(2);
        // Slots run from 0 to 2, so slot 3 logs an error and must leave the others as they were.
        History.PurchaseFeaturedItem(3);

        ExpectError("Purchased a featured item where slot index is out of range");
        Assert.Equal((true, false, true), (MiscData.Instance.IsDirty, History.HasPurchasedFeaturedItemToday(1), History.HasPurchasedFeaturedItemToday(2)));
        Clock.Advance(60);
        // Midnight lifts the sold-out mark but doesn't change the item in the slot.
        Assert.Equal((false, Item("FeaturedLives")), (History.HasPurchasedFeaturedItemToday(2), History.GetCurrentFeaturedItem(2)));
    }

    private static DynamicStoreCondition Condition(string json) => Read<DynamicStoreCondition>($"{{ '$type': {json} }}".Replace('\'', '"'));

    /// <summary>
    /// The pattern gives every bundle the id "&lt;id&gt;Bundle", which is what lets
    /// Bundle("Starter") find it. Starter may be bought once and shown three times, while Daily
    /// sets no limits. In this kind of string double braces insert a value and single ones belong
    /// to the JSON.
    /// </summary>
    private void ShipBundles(string behaviour, string change = "EveryDay") => Ship<StoreDataManager>($$"""
        {
            "$patterns": { "Bundle": { "m_ItemName": "<id>", "m_ID": { "m_Guid": "<id>Bundle" }, "m_CostsArray": [{ "$type": "FreeCostItem" }] } },
            "m_StorefrontArray": [{ "m_StorefrontName": "Empty" }],
            "m_DynamicStorefronts": [{ "m_NewBundle": "{{change}}", "m_PurchaseBehaviour": "{{behaviour}}", "m_Items": [
                { "$use": "Bundle", "id": "Starter", "m_NumberOfPossiblePurchases": 1, "m_NumberOfAppearancesTillRejected": 3 },
                { "$use": "Bundle", "id": "Daily" },
            ] }],
        }
        """);
}
