/*
 * Each road is a series of clicks that Walk plays from the same starting money, and After lists
 * what the player must hold at its end. Prepare makes the saved game that the roads start from,
 * and Held reads the present state in the same record type, so whole states are compared at once.
 * The three tests repeat the roads with double clicks, with Escape at every step and with a kill
 * at every frame. The roads "advert" and "lives bundle" run through the lives popup, the others
 * through the shop.
 */
namespace Tests;

/// <summary>Every way to buy something, walked by a player who clicks twice, presses Escape, or is killed.</summary>
public sealed class ShopRoadTests : ShopTest
{
    /// <summary>
    /// 80 coins are less than the prices of 225 and 150, so the roads that pay in coins have to
    /// pass through a top-up. The 40 gems cover that and the bundles.
    /// </summary>
    private static readonly Holdings Before = new(Coins: 80, Gems: 40);

    public static TheoryData<string> Roads => ["featured", "bundle", "top-up", "bundle instead", "advert", "lives bundle"];

    private static Holdings Held => new(
        Money.Coins, Money.Gems, Boosts("Shield"), Boosts("Magnet"), Lives.NumberOfLives,
        History.HasPurchasedFeaturedItemToday(1), StoreDataManager.Instance.AllDynamicStoreItems.Sum(History.NumberOfTimesBundlePurchased));

    [Theory]
    [MemberData(nameof(Roads))]
    public void ItIsPaidAndGivenOnceHoweverHeClicks(string road)
    {
        MemoryDataFolder start = Prepare();
        foreach (float? secondClick in (float?[])[null, 0f, 0.15f])
        {
            // Starting from the same saved data keeps the purchases of one pass out of the next.
            Player.Kill(start);
            Player.DoubleClicksAfter = secondClick;

            Walk(road);

            Assert.Equal(After(road), Held);
            Assert.Equal(InLivesPopup(road) ? typeof(ShipHUD) : typeof(ShopMain), Top.GetType());
            LeaveByEscape();
            Assert.Equal([InLivesPopup(road) ? "bought" : "closed"], Answers);
        }
    }

    [Theory]
    [MemberData(nameof(Roads))]
    public void EscapeLeadsOutFromEveryStepWithAllOrNothingAndOneAnswer(string road)
    {
        Prepare();
        // Wherever the road is broken off, the state must be one of the two ends. In the lives
        // popup the answer has to fit it: "quit" if nothing was bought, otherwise "bought".
        Player.BreakOffAtEveryStep(() => Walk(road), instead: () =>
        {
            LeaveByEscape();
            Assert.Contains(Held, (Holdings[])[Before, After(road)]);
            Assert.Equal([!InLivesPopup(road) ? "closed" : Held == Before ? "quit" : "bought"], Answers);
            Assert.False(Lives.IsAdReward);
        });
    }

    [Theory]
    [MemberData(nameof(Roads))]
    public void AKillLeavesAllOrNothingAndAllOnceTheRewardHasShown(string road)
    {
        Prepare();
        // The second session is needed because the advert settings fetched in the first one hold
        // from the next.
        KillAndBoot();
        Assert.True(Backend.Client.Authenticated);
        ((LocalBackend)Backend.Client).Latency = 2f;
        bool shown = false;

        // The note turns true at the first reward popup and stays true, since |= keeps it after
        // the popup has closed.
        var kills = Player.DataAtEveryFrame(() => Walk(road), () => shown |= Top is RewardPopup);

        Assert.Equal((false, true), (kills[0].Note, kills[^1].Note));
        foreach ((MemoryDataFolder data, bool wasShown) in kills)
        {
            KillAndBoot(data);
            // Before a reward has shown, a kill may leave the old or the new state. Once it has
            // shown, both entries are After(road), so a lost purchase fails.
            Assert.Contains(Held, (Holdings[])[wasShown ? After(road) : Before, After(road)]);
        }
    }

    private static bool InLivesPopup(string road) => road is "advert" or "lives bundle";

    /// <summary>
    /// The top-up costs 10 gems and gives 500 coins, so "featured" ends with 80 + 500 - 225 = 355
    /// coins and 30 gems. Whatever isn't named has to be zero.
    /// </summary>
    private static Holdings After(string road) => road switch
    {
        "featured" => new(80 + 500 - 225, 30, Magnets: 3, SoldOut: true),
        "bundle" or "bundle instead" => new(880, 26, Shields: 2, Bundles: 1),
        "top-up" => new(80 + 500 - 150, 30, Shields: 1),
        "advert" => Before with { Lives = 5 },
        _ => new(80, 34, Shields: 1, Lives: 5, Bundles: 1),
    };

    private MemoryDataFolder Prepare()
    {
        // A life a day instead of one a minute keeps the count at 0 while a road is walked, so a
        // life that appears was bought.
        AddFile("data/tuning.json", Files.Read("data/tuning.json")!.Replace("MinutesForLife\": 1", "MinutesForLife\": 1440"));
        Player.Boot();
        Money = (Before.Coins, Before.Gems);
        (Lives.NumberOfLives, Lives.TimeForNextLife) = (0, Clock.UtcNow.AddDays(1).Ticks);
        // Quitting comes before the copy, so that the copy holds the money and lives set above.
        Player.Quit();
        return ((MemoryDataFolder)World.Doors.DataFolder).Copy();
    }

    private void Walk(string road)
    {
        Answers.Clear();
        (InLivesPopup(road) ? (Action<int, int>)OpenLives : OpenShop)(Before.Coins, Before.Gems);
        string[] clicks = road switch
        {
            "featured" => ["Featured/Boosts", "Top-up/OK"],
            "top-up" => ["Shield", "Top-up/OK"],
            "bundle instead" => ["Shield", "Alternative/Bundle", "Accept"],
            "advert" => ["Advert", "Collect"],
            _ => ["Bundle", "Accept"],
        };
        if (clicks[0] == "Shield")
        {
            ScrollTo("Shield");
        }

        Array.ForEach(clicks, name => Player.Click(name));
        // The wait is needed because CloseRewards returns at once if no reward popup is on top
        // yet.
        Player.WaitFor<RewardPopup>();
        CloseRewards();
    }

    private void LeaveByEscape()
    {
        // The limit of 30 ends the loop if a panel won't close, and the assertion below then
        // fails.
        for (int presses = 0; Top is not ShipHUD && presses < 30; presses++)
        {
            Player.Wait(0.5f);
            Player.Press(Key.Escape);
        }

        // Time for a click that went astray to make somebody aboard speak.
        Player.Wait(1.5f);
        Assert.Equal((1, true), (UIManager.Instance.StackSize, Player.CanClick("Settings")));
    }

    private sealed record Holdings(int Coins, int Gems, int Shields = 0, int Magnets = 0, int Lives = 0, bool SoldOut = false, int Bundles = 0);
}
