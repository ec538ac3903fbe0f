namespace Tests;

public sealed class DoubleRewardTests : WheelTest
{
    [Journey]
    public void TheCoinsOfALevelAreDoubled()
    {
        Offer(40);
        Picture("offer");
        Player.DoubleClicksAfter = 0.15f;
        Player.Click("Watch");
        Assert.Equal(0f, Time.Scale);
        LeaveAdvertAfter(5f);
        Picture("doubled");
        Assert.Equal(("80", 1f, false), (Player.Read("Amount"), Time.Scale, Player.CanClick("Watch")));

        KillAndBoot();
        Assert.Equal(40, Money.Coins);
    }

    [Theory]
    [InlineData(0, true, true)]
    [InlineData(40, false, true)]
    [InlineData(40, true, false)]
    public void ItIsOfferedOnlyForCoinsAfterTheSecondLevelAndWhenSwitchedOn(int coins, bool played, bool enabled)
    {
        Player.Boot();
        GameConfigurationData.Instance.GetAdInfoData("DoubleReward")!.enable = enabled;
        Assert.False(Offer(coins, played).SceneObject.ActiveSelf);
    }

    [Fact]
    public void ASkippedAdvertLeavesTheCoinsAndTheOffer()
    {
        Offer(40);
        Player.Click("Watch");
        LeaveAdvertAfter(1f);
        Player.Wait(SpendGuard.Seconds);
        Assert.Equal((0, 1f, true), (Money.Coins, Time.Scale, Player.CanClick("Watch")));

        Adverts.Ready = false;
        Player.Wait(0.1f);
        Assert.False(Player.CanClick("Watch"));
    }

    [Fact]
    public void AKillKeepsTheExtraCoinsFromTheFrameThatShowsThem()
    {
        Offer(40);
        ((LocalBackend)Backend.Client).Latency = 2f;
        var frames = Player.DataAtEveryFrame(
            () =>
            {
                Player.Click("Watch");
                LeaveAdvertAfter(5f);
            },
            () => Money.Coins);

        Assert.Equal([0, 40], frames.Select(frame => frame.Note).Distinct());
        foreach ((MemoryDataFolder data, int coins) in frames)
        {
            KillAndBoot(data);
            Assert.Equal(coins, Money.Coins);
        }
    }

    private DoubleReward Offer(int coins, bool played = true)
    {
        if (UIManager.Instance == null)
        {
            Player.Boot();
        }

        MarkPlayed(sector: 0, level: played ? 1 : 0);
        SceneObject row = MakeObject($$"""
            { "template": "ui/panel", "direction": "Row", "anchor": 0.5, "size": [560, 180], "children": [
                { "template": "ui/icon", "icon": "coin", "size": 96 },
                { "name": "Amount", "template": "ui/label", "font": "huge", "raw": "{{coins}}", "components": { "Animator": { "Machine": "ui/clips/pulse" } } },
                { "template": "ui/double-reward", "amount": "#Amount", "pulse": "#Amount" },
            ] }
            """);
        row.Transform.SetParent(Top!.Transform, keepWorldPose: false);
        DoubleReward offer = row.Transform.Find("Double Reward")!.GetComponent<DoubleReward>()!;
        offer.Initialize(coins, summary: null);
        Player.Wait(1.5f);
        return offer;
    }
}
