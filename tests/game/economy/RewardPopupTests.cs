/*
 * Plays through the popup that shows a won or bought prize: its waiting time, its doubling by
 * advert, its outfit bar and its closing. Most tests begin with Win, which boots the game, buys an
 * item and waits for the popup that the purchase callback opens. The popup's own callback writes
 * "closed" into Answers, so the length of that list shows how often it answered. The doubling
 * tests then click Double, leave the advert after some seconds and compare the wallet.
 */
namespace Tests;

public sealed class RewardPopupTests : StoreTest
{
    [Journey]
    public void APrizeIsDoubled()
    {
        Win("Coins150");
        Picture("confetti");
        Player.WaitUntil(() => Player.CanClick("OK"));
        Player.Wait(0.6f);
        Picture("offer");
        Player.Click("Double");
        LeaveAdvertAfter(5f);
        Assert.False(Player.CanClick("OK"));
        Player.Wait(1.7f);
        Picture("doubled");
        Assert.EndsWith("x 300", Player.Read("Name"));
        Player.Click("OK");
        Assert.Equal((300, "closed"), (Money.Coins, Assert.Single(Answers)));
    }

    [Journey]
    public void ABoostSaysWhatItDoes()
    {
        Win("Shield3");
        Player.Wait(2.6f);
        Picture("boost");
        string does = BoostManager.Instance.GetBoost<Shield>()!.BoostDescription;
        Assert.Contains(does, Player.Texts);

        Player.Click("OK");
        // Opening the popup a second time with gems shows that the boost's description is cleared
        // and not left over from the prize before.
        Player.Open<RewardPopup>(again => again.InitialSetup(Item("Gems5"), null));
        Assert.DoesNotContain(does, Player.Texts);
    }

    [Fact]
    public void ItStaysForTwoSecondsAndAnswersOnce()
    {
        RewardPopup popup = Win("Gems5");
        // At 1.1 seconds Escape has no effect and neither button can be clicked. After another 0.3
        // seconds the same key closes the popup.
        Player.Wait(1.1f);
        Player.Press(Key.Escape);
        Assert.True(popup.OnStack);
        Assert.False(Player.CanClick("OK") || Player.CanClick("Double"));

        Player.Wait(0.3f);
        Player.Press(Key.Escape);
        // Escape has already closed the popup, so this direct call of the button's handler must
        // not add a second "closed".
        popup.ButtonEvent_OkButton();
        Assert.Equal(["closed"], Answers);
        Assert.Equal(5, Money.Gems);
    }

    /// <summary>
    /// Five seconds of the advert turn 150 coins into 300, also when a second click follows at once
    /// or after 0.15 seconds. Leaving after one second keeps the 150.
    /// </summary>
    [Theory]
    [InlineData(0f, 5f, 300)]
    [InlineData(0.15f, 5f, 300)]
    [InlineData(0.15f, 1f, 150)]
    public void DoubleClicksDoubleOnceAndASkippedAdvertNotAtAll(float secondClick, float watched, int coins)
    {
        Win("Coins150");
        Player.DoubleClicksAfter = secondClick;
        Player.Click("Double");
        LeaveAdvertAfter(watched);
        Assert.False(Player.CanClick("Double"));
        Player.Click("OK");

        Assert.Equal((coins, "closed"), (Money.Coins, Assert.Single(Answers)));
        Assert.IsType<ShipHUD>(UIManager.Instance.TopPanel);
    }

    [Fact]
    public void ADuplicateOutfitFillsItsBarAfterASecondFromWhereItStood()
    {
        Player.Boot();
        Buy(Item("MossCap"));
        Buy(Item("MossCap"));
        Buy(Item("MossCap"));
        // The first MossCap unlocked the outfit and the next two gave experience. This opens the
        // popup without buying again, so the bar has a gain to show, from 0.5 up to 1.
        RewardPopup popup = Player.Open<RewardPopup>(shown => shown.InitialSetup(Item("MossCap"), null));
        XPBarFill bar = popup.GetComponentInChildren<XPBarFill>()!;
        Assert.Equal(0.5f, bar.Value, 0.02f);
        Player.Wait(0.7f);
        Assert.InRange(bar.Value, 0.55f, 0.95f);

        OutfitLevelupBar widget = popup.GetComponentInChildren<OutfitLevelupBar>()!;
        // Skipping and then adding nothing must not disturb the bar, which still has to end full.
        widget.Skip();
        widget.AddToBarXP(0f);
        Player.Wait(1f);
        Assert.Equal(1f, bar.Value, 0.02f);
    }

    [Fact]
    public void WithoutAnAdvertTheOfferWaits()
    {
        Win("Coins150");
        Adverts.Ready = false;
        Player.Wait(0.1f);
        Assert.False(Player.CanClick("Double"));

        Adverts.Ready = true;
        Player.Click("Double");
        Player.WaitFor<LocalAdvertPanel>();
    }

    [Fact]
    public void AKillKeepsTheDoubledPrizeFromTheFrameThatCountsIt()
    {
        Win("Coins150");
        ((LocalBackend)Backend.Client).Latency = 2f;
        // Every entry pairs the saved data of one frame with the coins the wallet showed in it.
        // Booting from that data must give the same number, so the doubled prize has to be saved
        // in the frame that counts it.
        var frames = Player.DataAtEveryFrame(
            () =>
            {
                Player.Click("Double");
                LeaveAdvertAfter(5f);
                Player.Click("OK");
            },
            () => Money.Coins);

        foreach ((MemoryDataFolder data, int coins) in frames)
        {
            KillAndBoot(data);
            Assert.Equal(coins, Money.Coins);
        }

        Assert.Equal((150, 300), (frames[0].Note, frames[^1].Note));
    }

    [Fact]
    public void AnItemWithoutRewardsShowsNothingOfTheLastOneAndStillCloses()
    {
        Win("Coins150");
        Player.Click("OK");
        // An ad reward is under way before the popup opens, so the last assertion can tell that it
        // ended and was counted as one advert seen.
        Lives.StartAdReward();
        RewardPopup again = Player.Open<RewardPopup>(popup => popup.InitialSetup(Item([]), () => Answers.Add("empty")));
        ExpectError("No reward items in for this store item");
        Assert.DoesNotContain("150", Player.Read(again));
        Assert.False(Player.CanClick("Double"));

        Player.Click("OK");
        Assert.Equal(["closed", "empty"], Answers);
        Assert.Equal((false, 1), (Lives.IsAdReward, Lives.AdQuantitySeen));
    }

    private RewardPopup Win(string id)
    {
        // The purchase gets no failure callback. Its success callback opens the popup, and
        // "closed" is written when the popup itself answers.
        Player.Boot();
        Item(id).Purchase(item => item.ShowSuccessPopup(() => Answers.Add("closed")), null, "", save: true);
        return Player.WaitFor<RewardPopup>();
    }
}
