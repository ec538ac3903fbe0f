namespace Tests;

public sealed class LivesPopupTests : ShopTest
{
    [Fact]
    public void ASkippedAdvertGivesNothingAndUsesNothingUpAndAWatchedOneMakesTheNextSmaller()
    {
        BootWithAdverts();
        OpenLives(coins: 100, gems: 0);
        Player.Click("Advert");
        LeaveAdvertAfter(1f);
        Assert.Equal(0, Lives.NumberOfLives);

        Player.Click("Refill");
        CloseRewards();
        Assert.Equal((5, 0), (Lives.NumberOfLives, Money.Coins));
        Assert.Equal(2, Events("PurchaseStarted_CanAfford").Count(entry => entry.Contains("\"CouldAfford\":\"Yes\"")));
        Assert.Contains("""{"StoreFront":"Lives","ItemName":"BuyLives"}""", Assert.Single(Events("ItemPurchased")));

        OpenLives(coins: 0, gems: 0);
        Assert.Equal("5", Player.Read("Advert/Count"));
        Player.Click("Advert");
        LeaveAdvertAfter(5.5f);
        CloseRewards();
        Assert.Equal(5, Lives.NumberOfLives);

        OpenLives(coins: 0, gems: 0);
        Assert.Equal("4", Player.Read("Advert/Count"));
        Assert.Equal(["bought", "bought"], Answers);
    }

    [Fact]
    public void APriceIsGreyForAsLongAsItCannotBePaid()
    {
        BootWithAdverts();
        OpenLives(coins: 99, gems: 0);
        Assert.Equal(["button", "button_off", "button_off", "button_off"], Grounds());

        Money = (100, 5);
        Player.Wait(0.1f);
        Assert.Equal(["button", "button", "button", "button_off"], Grounds());

        static IEnumerable<string> Grounds() => Shown<PriceTag>().Select(tag => tag.GetComponent<CanvasImage>()!.Sprite!.Name);
    }

    [Fact]
    public void AnAdvertThatIsNoLongerReadyIsTakenOffTheShelf()
    {
        BootWithAdverts();
        OpenLives(coins: 0, gems: 5);
        Adverts.Ready = false;

        Player.Wait(0.1f);

        Assert.False(Player.CanClick("Advert"));
        Player.Click("Endless");
        CloseRewards();
        Assert.Equal((true, 0), (Lives.InfiniteLivesActive, Lives.AdQuantitySeen));
    }

    [Fact]
    public void AfterARefusalOrASecondThoughtEverythingCanBeClickedAgain()
    {
        OpenLives(coins: 0, gems: 0);
        foreach (string click in (string[])["Refill", "OK", "Bundle", "Close", "Bundle", "Accept", "OK", "Close"])
        {
            Assert.Empty(Answers);
            Player.Click(click);
        }

        Assert.Equal(["quit"], Answers);
        Player.Open<LivesPopup>();
        Player.Click("Close");
        Assert.Equal(["quit"], Answers);
    }

    [Fact]
    public void ItCountsDownInMinutesAndSecondsUntilTheLivesAreFull()
    {
        OpenLives(coins: 0, gems: 0);
        (Lives.MinutesForLife, Lives.TimeForNextLife) = (80, Clock.UtcNow.AddMinutes(75).AddSeconds(5.5).Ticks);
        Step();
        Assert.Equal(("0", "75:05"), (Player.Read("Left Over"), Player.Read("Countdown")));

        Clock.UtcNow += TimeSpan.FromHours(7);
        Step(10);

        Assert.Equal("5", Player.Read("Left Over"));
        Assert.DoesNotContain(Texts.Of(LocalisationEnum.Lives_Next), Player.Texts);
    }
}
