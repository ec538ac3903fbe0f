namespace Tests;

public sealed class RewardChoiceTests : StoreTest
{
    private static (int Coins, int Gems, int Tokens) Owned => (Money.Coins, Money.Gems, Tokens("Gold"));

    [Journey]
    public void OneOfThreeIsTaken()
    {
        RewardChoice[] choices = Offer("Coins1000", "Gems10", "GoldToken");
        Picture("offer");
        Player.Click(choices[1]);
        Player.WaitFor<RewardPopup>();
        Player.Wait(2.2f);
        Picture("taken");
        Player.Click("OK");
        Assert.Equal(((0, 10, 0), "closed"), (Owned, Assert.Single(Answers)));
    }

    [Theory]
    [InlineData(0f)]
    [InlineData(0.15f)]
    public void NeitherEscapeNorASecondClickChangesTheChoice(float secondClick)
    {
        Offer("Coins90", "Coins150");
        UIManager.Instance.TopPanel!.PopSelf();
        RewardChoice[] choices = Offer("Coins1000", "GoldToken", "Gems10");
        Assert.Equal(3, choices.Length);

        Player.DoubleClicksAfter = secondClick;
        Player.Press(Key.Escape);
        Player.Click(choices[1]);
        choices[2].ButtonEvent_Chosen();
        Player.Press(Key.Escape);
        Player.Click("OK");

        Assert.Equal(((0, 0, 1), "closed"), (Owned, Assert.Single(Answers)));
        Assert.IsType<ShipHUD>(UIManager.Instance.TopPanel);
    }

    [Fact]
    public void AKillKeepsTheChoiceFromTheFrameThatShowsIt()
    {
        RewardChoice[] choices = Offer("Coins1000", "Gems10");
        ((LocalBackend)Backend.Client).Latency = 2f;
        var frames = Player.DataAtEveryFrame(
            () =>
            {
                Player.Click(choices[1]);
                Player.Click("OK");
            },
            () => UIManager.Instance.TopPanel is not RewardChoicePopup);

        foreach ((MemoryDataFolder data, bool chosen) in frames)
        {
            KillAndBoot(data);
            Assert.Equal((0, chosen ? 10 : 0, 0), Owned);
        }

        Assert.Equal((false, true), (frames[0].Note, frames[^1].Note));
    }

    [Fact]
    public void AChoiceThatCannotBePaidClosesWithNothing()
    {
        RewardChoice[] choices = Offer("AdvertCoins", "Gems10");
        Adverts.Ready = false;
        Player.Click(choices[0]);

        ExpectError("was not free. AdvertCoins");
        Assert.IsType<ShipHUD>(UIManager.Instance.TopPanel);
        Assert.Equal(((0, 0, 0), 0), (Owned, Answers.Count));
    }

    [Journey]
    public void TheResultOfAnUpgradeIsAcknowledgedOnce()
    {
        Player.DoubleClicksAfter = 0f;
        foreach (Action leave in (Action[])[() => Player.Click("OK"), () => Player.Press(Key.Escape)])
        {
            Player.Open<UpgradeResultPopup>(popup => popup.InitialSetup("A few more beans, and I can start on this room.", () => Answers.Add("closed")));
            Picture($"result {Answers.Count + 1}");
            leave();
        }

        Assert.Equal(["closed", "closed"], Answers);
    }

    private RewardChoice[] Offer(params string[] items)
    {
        var popup = Player.Open<RewardChoicePopup>(
            popup => popup.InitialSetup([.. items.Select(id => Item(id))], "Canteen: upgrade 2 is done!", () => Answers.Add("closed")));
        List<RewardChoice> choices = [];
        popup.GetComponentsInChildren(choices);
        return [.. choices];
    }
}
