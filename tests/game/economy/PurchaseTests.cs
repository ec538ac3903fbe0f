namespace Tests;

public sealed class PurchaseTests : StoreTest
{
    public PurchaseTests() => Player.Boot();

    [Fact]
    public void EveryKindOfCostIsPaidWhenThereIsJustEnoughAndNotAtAllWhenOneIsShort()
    {
        CostItem[] costs =
        [
            new FreeCostItem(), new CoinCostItem(100), new BlueCoinCostItem(5), new ReplicatorTokenCostItem(2, ReplicatorRoom.eReplicatorColour.Gold),
            new Resource1CostItem { CostAmount = 1 }, new Resource2CostItem { CostAmount = 2 }, new Resource3CostItem { CostAmount = 3 },
        ];
        StoreItem item = Item(costs, Read<LifeRewardItem>("""{ "m_RewardAmount": 2 }"""));
        Money = (100, 5);
        Wallet.Resource1 = 1;
        Wallet.Resource2 = 2;
        Wallet.Resource3 = 2;
        GameProgress.Instance.GetReplicatorUserData("Gold").Tokens = 2;

        Buy(item);
        Assert.Equal([0, 100, 5, 2, 1, 2, 2], costs.Select(cost => cost.GetPlayersCurrentAmount()));
        Wallet.Resource3++;
        Buy(item);

        Assert.Equal(["failed", "bought"], Answers);
        Assert.All(costs, cost => Assert.Equal(0, cost.GetPlayersCurrentAmount()));
        Assert.False(new Resource2CostItem().CanAfford());
        KillAndBoot();
        Assert.Equal(7, Lives.NumberOfLives);
    }

    [Fact]
    public void AnItemWithoutCostsGivesNothingAndCallsNobody()
    {
        Buy(Item([], new CoinRewardItem(5)));

        ExpectError("[StoreItem] CostsArray is empty");
        Assert.Equal((0, 0), (Wallet.CurrencyCoins, Answers.Count));
    }

    [Fact]
    public void OnlyMoneyThatWasPaidForIsReported()
    {
        Money = (0, 10);
        Buy(Item("Coins90"));
        Buy(Item("CoinsPocket"));

        Assert.Equal((590, 0), Money);
        Assert.Contains(
            """{"ItemName":"CoinsPocket","ItemCost":"10","CurrencyType":"Soft","Storefront":"Coins"}""", Assert.Single(Events("Purchased_Currency")));
        Step(2);
        List<AudioSource> sources = [];
        SceneObject.FindAll(sources);
        Assert.Contains(sources, source => source.IsPlaying && source.Clip == Content.Load<AudioClip>("ui/sounds/purchase"));
    }

    [Theory]
    [InlineData(6f, "bought", 200)]
    [InlineData(1f, "failed", 0)]
    public void AnAdvertPaysOnlyWhenWatchedAndItsRewardIsSaved(float seconds, string answer, int coins)
    {
        Buy(Item("AdvertCoins"));
        Assert.Equal((0, 0), (Wallet.CurrencyCoins, Answers.Count));
        LeaveAdvertAfter(seconds);

        Assert.Equal([answer], Answers);
        KillAndBoot();
        Assert.Equal(coins, Wallet.CurrencyCoins);
    }

    [Fact]
    public void WithoutAnAdvertAPurchaseFailsQuietlyAndOnlyAnInsistentCallerGetsAnAlert()
    {
        Adverts.Ready = false;
        UIPanel? before = UIManager.Instance.TopPanel;

        Buy(Item("AdvertCoins"));
        Assert.Same(before, UIManager.Instance.TopPanel);
        new AdvertCostItem().DeductCost(Item("AdvertCoins"), null, () => Answers.Add("failed"));

        Assert.IsType<TextAlertPopup>(UIManager.Instance.TopPanel);
        Assert.Equal(["failed", "failed"], Answers);
    }

    [Theory]
    [InlineData(100, 0, 99, 10, typeof(BuyNowPopup))]
    [InlineData(100, 0, 99, 9, typeof(NoFundsPopup))]
    [InlineData(100, 5, 99, 14, typeof(NoFundsPopup))]
    [InlineData(0, 5, 99, 4, typeof(NoFundsPopup))]
    public void WhoIsShortOfMoneyIsOfferedAPackOnlyIfHeCanPayForAllAndHearsOnceWhenHeLeaves(int coinPrice, int gemPrice, int coins, int gems, Type popup)
    {
        Money = (coins, gems);
        UIPanel? before = UIManager.Instance.TopPanel;

        Buy(Item([new CoinCostItem(coinPrice), new BlueCoinCostItem(gemPrice)], new CoinRewardItem(1)));
        Player.Wait(1f);
        Assert.IsType(popup, UIManager.Instance.TopPanel);
        Assert.Empty(Answers);
        Player.Press(Key.Escape);
        Player.Wait(1f);

        Assert.Equal(["failed"], Answers);
        Assert.Equal(((coins, gems), before), (Money, UIManager.Instance.TopPanel));
    }

    [Fact]
    public void WhatLevelsDropCanBeSwappedAndIsNeverForSale()
    {
        (Wallet.Resource1, Wallet.Resource2) = (9, 10);
        Swap("SwapGlass");
        Player.Click("OK");
        Assert.Equal((1, 0), (Boosts("Shield"), Wallet.Resource2));

        Swap("SwapMoss");
        Player.WaitFor<NoFundsPopup>();
        Player.Press(Key.Escape);
        Assert.Equal(["bought", "failed"], Answers);

        void Swap(string id) => Item(id).PurchaseWithConfirmationAndTopup(_ => Answers.Add("bought"), () => Answers.Add("failed"), "");
    }

    [Fact]
    public void BuyNowNeverOpensItselfAgain()
    {
        Money = (0, 100);
        StoreItem beyondTheLargestPack = Item([new CoinCostItem(9000)], new BlueCoinRewardItem(1));
        Buy(beyondTheLargestPack);
        int panels = UIManager.Instance.StackSize;

        Buy(beyondTheLargestPack);

        Assert.Equal(["failed"], Answers);
        Assert.Equal(panels, UIManager.Instance.StackSize);
    }

    [Fact]
    public void ABundleBoughtThroughBuyNowCountsOnce()
    {
        Money = (0, 14);
        DynamicStoreItem bundle = StoreDataManager.Instance.PromotedBundle!;
        bundle.Costs[0] = new CoinCostItem(100);

        Buy(bundle);
        Player.WaitFor<BuyNowPopup>();
        Player.Click("OK");

        Assert.Equal(["bought"], Answers);
        Assert.Equal(((400 + 800, 4), 1), (Money, History.NumberOfTimesBundlePurchased(bundle)));
    }

    [Fact]
    public void NoSaveComesBetweenThePriceTheRewardAndTheMark()
    {
        Money = (225, 0);
        KestraneSaveFile.Instance.Save();
        var disk = (MemoryDataFolder)World.Doors.DataFolder;
        MemoryDataFolder before = disk.Copy();

        Item("FeaturedMagnet").Purchase(
            _ =>
            {
                KestraneSaveFile.Instance.Save(completion: saved => Answers.Add($"{saved}"));
                Assert.True(disk.HasSameFiles(before));
                History.PurchaseFeaturedItem(1);
            },
            null, "", save: false);
        MemoryDataFolder after = disk.Copy();
        Player.Wait(0.5f);

        Assert.Equal(["True"], Answers);
        KillAndBoot(after);
        Assert.Equal((0, 3, true), (Wallet.CurrencyCoins, Boosts("Magnet"), History.HasPurchasedFeaturedItemToday(1)));
    }

    [Fact]
    public void AKillInAnyFrameOfASlowSessionLeavesWholePurchasesAndAllThatWereAnswered()
    {
        Money = (0, 24);
        Assert.Same(Bundle("Starter"), StoreDataManager.Instance.PromotedBundle);
        KestraneSaveFile.Instance.Save();
        Assert.True(Backend.Client.Authenticated);
        ((LocalBackend)Backend.Client).Latency = 2f;
        (int Coins, int Gems, int Shields, int Lives, int Bundles)[] after = [(0, 24, 0, 5, 0), (800, 10, 2, 5, 1), (800, 10, 2, 6, 1), (300, 0, 2, 6, 1)];

        var kills = Player.DataAtEveryFrame(
            () =>
            {
                Buy(Bundle("Starter"));
                Buy(Item("AdvertLife"));
                LeaveAdvertAfter(5.5f);
                Buy(Item([new CoinCostItem(1000)]));
                Player.Click("OK");
                Player.Wait(5f);
            },
            () => Answers.Count);

        Assert.Equal(3, kills[^1].Note);
        foreach ((MemoryDataFolder data, int answered) in kills)
        {
            KillAndBoot(data);
            int bundles = History.NumberOfTimesBundlePurchased(Bundle("Starter"));
            Assert.Equal(after[answered], (Money.Coins, Money.Gems, Boosts("Shield"), Lives.NumberOfLives, bundles));
            Assert.Equal(bundles == 0, History.IsCurrentBundle(Bundle("Starter")));
        }
    }
}
