/*
 * Follows the shop over several days: what it features, which bundles it offers and what stays
 * sold. The tests move Clock.UtcNow, either while the shop is open or between a kill and a new
 * boot, and then read the featured row, the bundle cards and the wallet. ComeBackAt does the
 * restart and BuyAndLook does a purchase together with its reward popups. Chance is held at a
 * fixed value, so a changed row means that the shop drew again. Two tests cover bundles with a
 * forced token, which lead out of the shop to the replicator.
 */
namespace Tests;

public sealed class ShopDaysTests : ShopTest
{
    /// <summary>
    /// An empty slot becomes an empty string through the interpolation, so the array has three
    /// entries in slot order.
    /// </summary>
    private static string[] Featured => [.. Enumerable.Range(0, 3).Select(slot => $"{History.GetCurrentFeaturedItem(slot)}")];

    private static string[] Offered => [.. Cards.Select(card => card.Transform.Find("About/Title")!.GetComponent<Label>()!.Text)];

    [Fact]
    public void OffersChangeWithTheDayAndWhatIsSoldStaysSoldThroughRestarts()
    {
        OpenShop(coins: 0, gems: 50);
        Assert.Equal(["Coins150", "FeaturedMagnet", "FeaturedSilverSpin"], Featured);
        Assert.Equal(["Packed lunch", "Second wind"], Offered);
        Assert.Equal("300 225", Player.Read("Boosts/Offer"));
        BuyAndLook("Gift");
        BuyAndLook("Bundle", "Accept");
        Assert.Equal(["Second wind"], Offered);

        // 23.9 hours is 23:54 on the same day, so this restart must change neither the offers nor
        // what is sold.
        ComeBackAt(Clock.UtcNow.Date.AddHours(23.9));
        Assert.Equal(["Second wind"], Offered);
        Assert.Contains("Coins x150 Yours!", Player.Read("Featured/Gift"));
        Assert.False(Player.CanClick("Gift"));
        // The gift added 150 coins for nothing. The bundle added 800 coins for 14 gems, which
        // makes 950 and 36.
        Assert.Equal((950, 36), Money);

        // Midnight passes while he looks. The second bundle is for one who spends blue coins.
        Clock.UtcNow += TimeSpan.FromHours(0.1);
        // The shop stays open over midnight, so it needs a few seconds to notice the new day by
        // itself.
        Player.Wait(3f);
        Assert.Equal("FeaturedShield", Featured[1]);
        Assert.Equal(["Today's crate", "Deep breath"], Offered);
        Assert.True(Player.CanClick("Gift"));
        BuyAndLook("Boosts");

        // A restart is no way to draw again.
        string[] drawn = Featured;
        // Chance now stands at 0.99 instead of 0, so a new draw would show other items, as it does
        // two days further on.
        ComeBackAt(Clock.UtcNow.AddHours(5), chance: 0.99);
        Assert.Equal(drawn, Featured);
        Assert.Equal((true, false), (Player.CanClick("Gift"), Player.CanClick("Boosts")));

        ComeBackAt(Clock.UtcNow.AddDays(2), chance: 0.99);
        Assert.Equal(["MultiTarget1", "FeaturedMultiTarget", "FeaturedLives"], Featured);
        // One change came at midnight and two more for the two days away: days that nobody saw are
        // counted too.
        Assert.Equal((3, true), (History.TimesFeaturedItemsChanged, Player.CanClick("Boosts")));
        Assert.Equal(["Second helping", "Second wind"], Offered);
    }

    /// <summary>
    /// With 3 days between changes, a visit after 7 days has passed days 3 and 6, and day 9 is
    /// next. A setting of 0 works like 1. A clock turned back by 3 days makes no change and only
    /// lengthens the wait.
    /// </summary>
    [Theory]
    [InlineData(3, 7, 2, "1 day left")]
    [InlineData(0, 2, 2, "11 h left")]
    [InlineData(1, -3, 0, "3 days left")]
    public void TheRowChangesOnAScheduleThatBeginsWithTheFirstVisit(int refreshDays, int daysLater, int changes, string left)
    {
        // The file has to be replaced before OpenShop, which boots the game that reads it.
        AddFile("data/store/store.json", Files.Read("data/store/store.json")!
            .Replace("\"m_FeaturedItemsRefreshDays\": 1", $"\"m_FeaturedItemsRefreshDays\": {refreshDays}"));
        OpenShop(0, 0);
        Player.Click("Close");
        Clock.UtcNow += TimeSpan.FromDays(daysLater);

        ShipHubController.Instance.OpenShopPopup();
        Player.WaitFor<ShopMain>();

        Assert.Equal((changes, left), (History.TimesFeaturedItemsChanged, Player.Read("Today/Timer")));
    }

    [Fact]
    public void WhatHeIsAskedAboutAtMidnightIsWhatHeGetsAndTheShopChangesAfterwards()
    {
        OpenShop(coins: 0, gems: 50);
        // This opens the question about the first day's bundle. Midnight passes before Accept, yet
        // the price and contents stay those he was asked about: 800 coins for 14 gems.
        Player.Click("Bundle");
        Clock.UtcNow += TimeSpan.FromDays(1);
        Player.Wait(3f);
        BuyAndLook("Accept");
        Player.Wait(3f);

        Assert.Equal((800, 36), Money);
        Assert.Equal(["Today's crate", "Deep breath"], Offered);
    }

    [Fact]
    public void AForcedTokenLeadsBackToTheShipAfterTheRewardsAndItsSpinSpendsIt()
    {
        Player.Boot();
        Selector.AddBundle(Bundle("SecondHelping"), DynamicStoreItemCollection.eStoreFrontType.Main, Clock.UtcNow, 24);
        OpenShop(coins: 0, gems: 30);
        ((ShopMain)Top).CloseCallback = () => Answers.Add("closed too");
        Player.Click(Cards[0]);
        HoldChanceAt(0);
        Player.Click("Accept");

        Assert.Equal(3, CloseRewards());
        Player.WaitFor<ReplicatorPopup>();
        // Two panels on the stack are the ship and the replicator, so the shop has already closed
        // beneath the rewards.
        Assert.Equal((2, 2), (UIManager.Instance.StackSize, Tokens("Gold")));
        (int Coins, int Gems) beforeTheShow = Money;
        Player.Click("Spin");
        Player.WaitFor<RewardPopup>();
        CloseRewards();

        // The spin shows a prize that was paid out with the purchase, so the wallet stays as it
        // was before the show while one of the two tokens is spent.
        Assert.Equal(beforeTheShow, Money);
        Assert.IsType<ShipHUD>(Top);
        Assert.Equal(1, Tokens("Gold"));
        // The callback from OpenShop and the one set afterwards have both answered, once and in
        // that order. Opening and closing the shop again must add nothing.
        Assert.Equal(["closed", "closed too"], Answers);
        ShipHubController.Instance.OpenShopPopup();
        Player.Click("Close");
        Assert.Equal(2, Answers.Count);
    }

    [Fact]
    public void NoBundleThatCanBeBoughtOffTheShipHoldsAForcedToken()
    {
        Player.Boot();
        StoreDataManager store = StoreDataManager.Instance;
        IEnumerable<StoreItem> toppedUp = Enumerable.Range(0, store.NumberOfStorefronts).SelectMany(i => store.GetStorefront(i)!.Items)
            .Where(item => item.GetCostItem<CoinCostItem>() != null);

        // A forced token leads from the shop to the ship's replicator. So its bundle must belong
        // to the main storefront, and must not cover all rewards of an item priced in coins,
        // because it could then be offered in place of that item's top-up.
        Assert.DoesNotContain(store.AllDynamicStoreItems, bundle =>
            bundle.Rewards.OfType<ForcedReplicatorTokenRewardItem>().Any()
            && (store.GetDynamicStoreFrontType(bundle) != DynamicStoreItemCollection.eStoreFrontType.Main
                || toppedUp.Any(item => item.Rewards.All(reward => BuyNowBundleOffer.StoreItemHasReward(bundle, reward)))));
    }

    /// <summary>
    /// Demands at least one reward popup, so a click that bought nothing fails here and not in a
    /// later comparison.
    /// </summary>
    private void BuyAndLook(params string[] clicks)
    {
        Array.ForEach(clicks, name => Player.Click(name));
        Assert.NotEqual(0, CloseRewards());
    }

    /// <summary>
    /// The clock moves while the game is dead, so the new session starts at the new time. Chance is
    /// held after the boot but before the shop opens.
    /// </summary>
    private void ComeBackAt(DateTime time, double chance = 0)
    {
        Player.Kill();
        Clock.UtcNow = time;
        Player.Boot();
        HoldChanceAt(chance);
        ShipHubController.Instance.OpenShopPopup();
        Player.WaitFor<ShopMain>();
    }
}
