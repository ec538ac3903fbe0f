namespace Tests;

public sealed class BuyNowTests : ShopTest
{
    [Theory]
    [InlineData(150, "OK", "bought", "EnoughCoins=True AlternateBundle=None PurchaseSuccess=True PurchasedAlternateBundle=False OfferedCoinTopup=False")]
    [InlineData(149, "OK", "bought", "EnoughCoins=False AlternateBundle=StarterBundle PurchaseSuccess=True PurchasedAlternateBundle=False OfferedCoinTopup=True")]
    [InlineData(149, "Bundle Close Close", "failed",
        "EnoughCoins=False AlternateBundle=StarterBundle OpenedBundle=True PurchaseSuccess=False PurchasedAlternateBundle=False OfferedCoinTopup=True")]
    [InlineData(149, "Bundle Accept OK OK OK", "bundle",
        "EnoughCoins=False AlternateBundle=StarterBundle OpenedBundle=True PurchaseSuccess=True PurchasedAlternateBundle=True OfferedCoinTopup=True")]
    public void AVisitIsAnsweredAndReportedOnceWhateverTheOneBeforeWas(int coins, string clicks, string answer, string report)
    {
        Player.Boot();
        Money = (0, 20);
        Item("BuyMagnet").PurchaseWithConfirmationAndTopup(null, null, "Before");
        Array.ForEach(["Bundle", "Close", "Close"], name => Player.Click(name));
        Money = (coins, 20);

        Item("BuyShield").PurchaseWithConfirmationAndTopup(_ => Answers.Add("bought"), () => Answers.Add("failed"), _ => Answers.Add("bundle"), "Here");
        Array.ForEach(clicks.Split(' '), name => Player.Click(name));

        Assert.Equal([answer], Answers);
        Assert.IsType<ShipHUD>(Top);
        Assert.Equal(
            [$"PurchaseLocation=Here Store Item=BuyShield {report}"],
            LocalAnalytics.Events.Where(entry => entry.Name == BuyNowPopup.MetricName).Skip(1)
                .Select(entry => string.Join(' ', entry.Parameters.Select(pair => $"{pair.Key}={pair.Value}"))));
    }

    [Fact]
    public void WhenEvenTheLargestPackFallsShortHeKeepsItsCoinsAndIsTold()
    {
        Player.Boot();
        Money = (0, 200);
        Buy(Item([new CoinCostItem(9000)], new BlueCoinRewardItem(1)));

        Player.Click("OK");
        Player.WaitFor<GenericMessagePopup>();
        Assert.Contains(Texts.Of(LocalisationEnum.Error_PurchasingUnavailable), Player.Texts);
        Assert.Empty(Answers);
        Player.Press(Key.Escape);

        Assert.Equal(["failed"], Answers);
        Assert.Equal((6500, 100), Money);
        Assert.IsType<ShipHUD>(Top);
    }

    [Theory]
    [InlineData(500, "StarterBundle")]
    [InlineData(801, "SecondHelpingBundle")]
    [InlineData(1001, null)]
    public void TheOtherOfferIsTheFirstAvailableBundleWithEnoughOrElseTheFirstWithEnough(int coins, string? bundle)
    {
        Player.Boot();

        Assert.Equal(bundle, BuyNowBundleOffer.FindAlternateBundle(Item([], new CoinRewardItem(coins)))?.Name);
        Assert.Null(BuyNowBundleOffer.FindAlternateBundle(Item([])));
    }

    [Theory]
    [InlineData(500, "DailyBundle")]
    [InlineData(801, null)]
    public void ABundleThatIsSoldOnceIsNotOfferedAgain(int coins, string? next)
    {
        Player.Boot();
        Money = (0, 100);
        StoreItem wanted = Item([], new CoinRewardItem(coins));
        Buy(BuyNowBundleOffer.FindAlternateBundle(wanted)!);

        Assert.Equal(next, BuyNowBundleOffer.FindAlternateBundle(wanted)?.Name);
    }

    [Fact]
    public void ABundleThatIsTooDearIsRefusedWithOneMessage()
    {
        Player.Boot();
        Money = (40, 12);
        Buy(Item("BuyShield"));
        Array.ForEach(["Bundle", "Accept"], name => Player.Click(name));
        Player.WaitFor<NoFundsPopup>();
        Player.Click("OK");

        Player.Wait(0.2f);
        Assert.IsType<BuyNowPopup>(Top);
        Assert.Equal((40, 12), Money);
    }

    [Fact]
    public void TheCostBarShowsWhatIsMissingAndIsTickedOffWhenNothingIs()
    {
        Player.Boot();
        Money = (0, 3);
        Buy(Item("GoldSpin"));
        Player.WaitFor<NoFundsPopup>();
        Assert.Equal(("3 / 15", 0.2f, false), Bar());

        Shown<CostBar>()[0].UpdatePlayersAmount(16);

        Assert.Equal(("16 / 15", 1f, true), Bar());

        (string, float, bool) Bar() => (Player.Read("Have"), Shown<Slider>()[0].Value, Shown<CanvasImage>().Any(image => image.Name == "Tick"));
    }

    [Fact]
    public void ARowOfRewardsThatIsTooLongWandersToItsEndRestsAndComesBack()
    {
        Player.Open<ShopBundlePopup>(popup => popup.Initialise(Bundle("Starter"), null, null, null, timed: false));
        ScrollView row = Shown<ScrollView>()[0];
        row.GetComponent<RectTransform>()!.Size.X = 400f;
        Assert.Equal(0f, row.Position);

        Player.WaitUntil(() => row.Position > 0.985f);
        Player.Wait(0.9f);
        Assert.InRange(row.Position, 0.985f, 1f);
        Player.Wait(0.6f);
        Assert.InRange(row.Position, 0.5f, 0.9f);

        Player.Drag(row, new Vector2(400f, 0f));
        Player.Wait(0.9f);
        Assert.Equal(0f, row.Position, 0.01f);
    }

    [Theory]
    [InlineData(0, false)]
    [InlineData(1, true)]
    [InlineData(99, true)]
    [InlineData(100, false)]
    public void OnlyARealDiscountGetsABadge(int percent, bool shown)
    {
        ValueBadge badge = Content.Load<ValueBadge>("ui/shop/discount")!.Copy(null);

        badge.SetPercentageOff(percent);

        Assert.Equal(shown, badge.SceneObject.ActiveSelf);
    }

    [Theory]
    [InlineData("purchase")]
    [InlineData("refusal")]
    [InlineData("life_lost")]
    public void TheShopsSoundsAreHeardOnTheShipAndDoNotClip(string clip)
    {
        Player.Boot();
        AudioControllerNew.Instance.StopMusic();
        ShipHubController.Instance.SelectedRoom!.SetRoomState(ShipRoomBase.eRoomState.Hidden);
        Player.Wait(3f);
        var tape = new SoundTape();
        tape.Follow();
        HashSet<string> played = [];

        if (clip == "life_lost")
        {
            UIManager.Instance.Push<LoseLifeUI>();
        }
        else
        {
            Buy(Item(clip == "purchase" ? "Coins90" : "CoinsHold"));
        }

        for (int frame = 0; frame < 50; frame++)
        {
            Step();
            tape.Follow();
            played.UnionWith(Audio.Voices.ToArray().Select(voice => voice.Clip.Name));
        }

        // Bought coins fly to the ship's purse, which ticks as it counts to the new amount.
        Assert.Equal(clip == "purchase" ? [clip, "arrive"] : [clip], played.Except(["tick"]));
        Assert.InRange(Hearing.Left(tape.Frames).Peak(), 0.05f, 0.5f);
    }
}
