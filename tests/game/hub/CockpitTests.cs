namespace Tests;

public sealed class CockpitTests : ShipTest
{
    private int m_Calls;

    private static CockpitRoom Cockpit => Hub.GetShipRoom<CockpitRoom>()!;

    private static NavigationMachine Machine => Cockpit.GetComponentInChildren<NavigationMachine>()!;

    [Fact]
    public void OnlyTheMapScreenOpensTheMap()
    {
        Board();
        Machine.ActionCompleteCallback = Count;
        Cockpit.ShowStaticScreen();
        Player.Click(Machine);
        Cockpit.ShowWaitForQuestScreen();
        Player.Click(Machine);
        Player.WaitFor<NarrativePopup>();
        Player.Wait(3f);
        Assert.Contains("The scanner is sulking until you collect your prize.", Player.Texts);
        Player.Click("OK");
        WaitUntilFree();
        Step();
        Assert.Null(Machine.Transform.Find("Wait For Task"));
        Assert.Equal((0, false), (m_Calls, GameProgress.EarlyAccess.LevelSelectOpen));

        Cockpit.ShowNarrativeScreen();
        Player.Click(Machine);
        Player.Wait(0.3f);
        Assert.Equal((1, true, false), (m_Calls, GameProgress.EarlyAccess.LevelSelectOpen, PlanetMenuController.Instance.IsOpen));

        Cockpit.ShowMapScreen();
        Machine.ActionCompleteCallback = Count;
        Player.OpenMap();
        Assert.Equal((2, false), (m_Calls, GameController.Instance.PlayerOnShip));
    }

    [Theory]
    [InlineData(false, "Planet")]
    [InlineData(true, "Galaxy")]
    public void AScanHoldsThePlayerUntilItHasFoundSomething(bool galaxy, string found)
    {
        Board();
        Cockpit.PlayScanningSequence(Count, galaxy);
        Player.WaitUntil(() => m_Calls > 0 || IsFree);
        Player.Wait(0.5f);
        Assert.Equal((1, true, found), (m_Calls, IsFree, Machine.GetComponent<Animator>()!.GetState().Name));
        Assert.Equal(-25f, Eye.Z, 0.1f);
    }

    [Fact]
    public void AStarThatComesDuringAnotherIsDropped()
    {
        Board();
        int before = Wallet.Stars;
        Cockpit.ReciveSagaStar(2);
        Player.Wait(1f);
        Cockpit.ReciveSagaStar(5);
        Assert.Equal(before, Wallet.Stars);
        Player.Wait(3f);
        Assert.Equal(before + 2, Wallet.Stars);
    }

    [Fact]
    public void ABlueCoinCountsOnceItHasFlownIntoThePurse()
    {
        Board();
        Wallet.CurrencyGems = 5;
        foreach ((float seconds, string counted) in new[] { (0.5f, "0"), (2f, "5") })
        {
            Player.Wait(seconds);
            Assert.Equal(counted, Machine.Transform.Find("Counters/Gems/Number")!.GetComponent<Label>()!.Text);
        }
    }

    // Level 6 asks for 1000, level 7 for 1400, and there are ten.
    [Theory]
    [InlineData(100, 50, 5, false, 0.15f)]
    [InlineData(800, 100, 5, true, 0.9f)]
    [InlineData(900, 100, 5, true, 1f)]
    [InlineData(900, 380, 5, true, 0.2f)]
    [InlineData(1000, 100, 5, true, 0.1f)]
    [InlineData(0, 100, 10, false, 0f)]
    public void ExperienceIsCountedAndALargeAwardHoldsThePlayer(int start, int add, int level, bool holds, float bar)
    {
        Board();
        Cockpit.TriggerXPSequence(start, add, level, Count);
        Player.Wait(2f);
        Assert.Equal((holds ? 0 : 1, !holds), (m_Calls, IsFree));
        Player.Wait(7f);
        Assert.Equal((1, true), (m_Calls, IsFree));
        Assert.Equal(bar, Machine.GetComponentInChildren<Slider>(includeInactive: true)!.Value, 0.001f);
    }

    [Fact]
    public void ALevelUpAloneEndsWithItsAnimation()
    {
        Board();
        Cockpit.TriggerLevelUpSequence(Count);
        Player.WaitUntil(() => m_Calls > 0 || IsFree);
        Assert.Equal((1, true, -16f), (m_Calls, IsFree, Eye.Z));
    }

    [Theory]
    [InlineData("123", true)]
    [InlineData("132", false)]
    [InlineData("2123", true)]
    public void TheLeversInOrderFireTheEngine(string order, bool fires)
    {
        Board();
        foreach (char lever in order)
        {
            Player.Click($"Lever {lever}");
            Player.Wait(0.6f);
        }

        Assert.Equal(fires, Hub.Transform.Find("Tail/Engine")!.LocalScale.Y > 1f);
    }

    [Fact]
    public void TheMachinesButtonsBringACounterForward()
    {
        Board();
        foreach ((string button, float size) in new[] { ("Gems Button", 1.2f), ("Coins Button", 1f) })
        {
            Player.Click(button);
            Player.Wait(0.5f);
            Assert.Equal(size, Machine.Transform.Find("Counters/Gems")!.LocalScale.X, 0.01f);
        }

        Player.OpenMap();
    }

    private void Count() => m_Calls++;
}
