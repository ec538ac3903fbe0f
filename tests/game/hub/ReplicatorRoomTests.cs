/*
 * Covers the prize machine in the Replicator room: which colour it offers, how a spin pays out,
 * and what happens without tokens, without a network or with a prize that cannot be given. Most
 * tests start with Arrive, which boards a half-played save with a given number of tokens and
 * enters the room. Spin then goes from the open popup to the confirmed reward. Force starts a spin
 * with a named prize from code instead of from a token, and can chain another one through its
 * callback.
 */
using static Zimbler.Hub.ReplicatorRoom;

namespace Tests;

public sealed class ReplicatorRoomTests : ShipTest
{
    private static ReplicatorRoom Replicator => Hub.GetShipRoom<ReplicatorRoom>()!;

    private static string Counter => Replicator.Transform.Find("Body/Gumballs/Counter")!.GetComponentInChildren<Label>()!.Text;

    /// <summary>
    /// Silver goes before gold and gold before prism: with 3, 2 and 1 tokens the counter reads 3
    /// and the popup is silver. With no tokens the counter is a dash and the machine is not active,
    /// yet a click still opens the prism popup.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 0, eReplicatorColour.Prism, "-")]
    [InlineData(0, 2, 1, eReplicatorColour.Gold, "2")]
    [InlineData(3, 2, 1, eReplicatorColour.Silver, "3")]
    public void TheMachineStandsForTheFirstColourWithAToken(int silver, int gold, int prism, eReplicatorColour colour, string counter)
    {
        Arrive(silver, gold, prism);
        Assert.Equal((counter, counter != "-"), (Counter, Replicator.CurrentState == State.Active));
        Player.Click("Gumballs");
        Assert.Equal(colour, Player.WaitFor<ReplicatorPopup>().ReplicatorData.Type);
    }

    [Fact]
    public void TheLastTokenGivesItsCertainPrizeAndPutsTheMachineOut()
    {
        Arrive(silver: 1);
        // The dice are not held in this test, so it relies on the silver spin after one opening
        // having a fixed prize, three shields.
        ReplicatorUserData("Silver").TimesOpened = 1;
        BoostBase shield = BoostManager.Instance.GetBoost(BoostIDTable.BoostID("Shield"))!;
        int before = shield.BoostQuantity;
        Player.Click("Gumballs");
        Spin();
        WaitUntilFree();
        Assert.Equal((before + 3, "-", State.Inactive), (shield.BoostQuantity, Counter, Replicator.CurrentState));
    }

    [Fact]
    public void ATokenBoughtAtAnEmptyMachineGivesItsPrize()
    {
        Arrive();
        (Wallet.CurrencyCoins, Wallet.CurrencyGems) = (0, 50);
        // Held dice make the prize predictable, here 1000 coins.
        World.Doors.Random = new StaticDataTest.HeldRandom(0);
        Player.Click("Gumballs");
        Player.Click("Spin");
        Player.WaitFor<BuyNowPopup>();
        Player.Click("OK");
        Player.WaitFor<ReplicatorPopup>();
        Spin();
        // The 50 gems are all gone, so they paid for the spin, and the bought token has been used
        // up as well.
        Assert.Equal((1000, 0, 0), (Wallet.CurrencyCoins, Wallet.CurrencyGems, ReplicatorUserData("Prism").Tokens));
    }

    [Fact]
    public void ForcedSpinsLeadToTheMachineOneAfterTheOtherEachWithItsPrize()
    {
        Arrive(gold: 2);
        Enter("Cockpit");
        (int coins, bool done) = (Wallet.CurrencyCoins, false);
        // The second spin is started by the callback of the first, and done turns true when the
        // second has ended; together they pay 150 + 1000 = 1150 coins.
        Force("Coins150", () => Force("Coins1000", () => done = true));
        for (int spin = 0; spin < 2; spin++)
        {
            Player.WaitUntil(() => Hub.IsQuiet);
            Player.Click("Replicator/Duck");
            // The right room is selected, but the player stays bound to the flow until he has
            // spun.
            Assert.Equal((Replicator, false), (Hub.SelectedRoom, IsFree));
            Player.Click("Gumballs");
            Player.WaitFor<ReplicatorPopup>();
            // A forced spin cannot be declined.
            Assert.False(Player.CanClick("Close"));
            Spin();
        }

        WaitUntilFree();
        Assert.Equal((true, coins + 1150), (done, Wallet.CurrencyCoins));
    }

    [Fact]
    public void AForcedSpinNeedsNoMachineBeforeItsRoomIsOpen()
    {
        Board();
        ReplicatorUserData("Gold").Tokens = 1;
        Force("Coins150", null);
        // No click on the machine comes before this, so the popup has to open without one.
        Spin();
        WaitUntilFree();
    }

    [Fact]
    public void APrizeThatTheStoreNoLongerHasGivesBackThePriceOfTheSpin()
    {
        // The asset carries a type and nothing else, so no store item can be found for it.
        AddFile("withdrawn.asset", """{ "$type": "StoreItemID" }""");
        Arrive(silver: 1);
        (GenericDataCache.ReplicatorData silver, int coins) = (Replicator.CurrentStandardReplicatorData, Wallet.CurrencyCoins);
        Replicator.StartOpeningSequence(false, silver, Content.Load<StoreItemID>("withdrawn"), true, null);
        Spin();
        WaitUntilFree();
        // The token stays spent; the price comes back as coins.
        Assert.Equal((coins + silver.CostToStart, 0), (Wallet.CurrencyCoins, ReplicatorUserData("Silver").Tokens));
    }

    [Fact]
    public void WithoutANetworkTheMachineWaitsForOne()
    {
        Arrive(silver: 1);
        var device = (MemoryDevice)World.Doors.Device;
        device.Reachability = Reachability.None;
        Player.Click("Gumballs");
        Player.WaitFor<ConnectionPopup>();
        device.Reachability = Reachability.LocalNetwork;
        // Trying again goes straight on to the machine's popup, without a second click on the
        // machine.
        Player.Click("Try Again");
        Player.WaitFor<ReplicatorPopup>();
    }

    [Theory]
    [InlineData("Shop", "Kiosk", typeof(ShopMain))]
    [InlineData("Replicator", "Gumballs", typeof(ReplicatorPopup))]
    public void AMachineOpensItsPanelAndEscapeGivesTheShipBack(string room, string machine, Type panel)
    {
        Board(Save.HalfPlayed);
        Enter(room);
        Player.Click(machine);
        Player.Wait(1.5f);
        Assert.IsType(panel, UIManager.Instance.TopPanel);
        Player.Press(Key.Escape);
        WaitUntilFree();
    }

    private static void Force(string prize, Action? next) => Replicator.StartOpeningSequence(
        true, GenericDataManager.Instance.ReplicatorsData.First(data => data.Type == eReplicatorColour.Gold), new StoreItemIDField(prize).StoreItemID, true, next);

    private void Arrive(int silver = 0, int gold = 0, int prism = 0)
    {
        Board(Save.HalfPlayed, () => (ReplicatorUserData("Silver").Tokens, ReplicatorUserData("Gold").Tokens, ReplicatorUserData("Prism").Tokens) = (silver, gold, prism));
        Enter("Replicator");
    }

    /// <summary>
    /// Returns as soon as the reward is confirmed, so a test that looks at the state afterwards has
    /// to wait until the ship is free.
    /// </summary>
    private void Spin()
    {
        Player.Click("Spin");
        Player.WaitFor<RewardPopup>();
        Player.Click("OK");
    }
}
