using static Zimbler.Hub.AbilityRoom;

namespace Tests;

public sealed class LabTests : CrewTest
{
    private static AbilityRoom Lab => (AbilityRoom)Room("AbilityRoom1");

    private static BoostBase Shield => BoostManager.Instance.GetBoost(BoostIDTable.BoostID("Shield"))!;

    private static string Counter => Lab.Transform.Find("Body/Machine/Counter/Text")!.GetComponent<Label>()!.Text;

    private static (int Charges, int Gems) Held => (Shield.BoostQuantity, Wallet.CurrencyGems);

    [Journey]
    public void FinishNow()
    {
        BoardWith(secondsLeft: 90 * 60);
        Picture("charging");
        Player.Click("AbilityRoom1/Machine");
        Player.WaitFor<BuyNowPopup>();
        Picture("offer");
        Player.Click("OK");
        Player.Click("Activate");
        Player.WaitUntil(() => ClipOf(Pilot) == "BoostAbility");
        Player.Wait(0.6f);
        Picture("taken");
        Assert.Equal(((1, 6), AbilityRoomState.Inactive, "0", true), (Held, Lab.CurrentState, Counter, Shield.BoostActive));

        Player.Click("AbilityRoom1/Machine");
        Assert.True(IsFree);
    }

    [Fact]
    public void AKillInAnyFrameLeavesPriceAndChargeTogetherOrNeither()
    {
        BoardWith(secondsLeft: 600);
        MemoryDataFolder[] kills = [.. Player.DataAtEveryFrame(() =>
        {
            Player.DoubleClicksAfter = 0.05f;
            Player.Click("AbilityRoom1/Machine");
            Player.Click("OK");
            Player.WaitFor<BoostActivationPopup>();
            Player.Wait(0.5f);
        })];

        Assert.Equal([(0, 10), (1, 8)], kills.Select(data =>
        {
            Player.Kill(data);
            BootToShip();
            return Held;
        }).Distinct());
    }

    [Fact]
    public void ItCountsDownToExactlyOneFreeCharge()
    {
        BoardWith(secondsLeft: 3 * 3600);
        foreach ((double seconds, string shown) in new[] { (7530, "02:05"), (247.9, "04:07"), (0, "1"), (-9000, "1") })
        {
            Clock.UtcNow += Lab.TimeLeft - TimeSpan.FromSeconds(seconds);
            Player.Wait(0.1f);
            Assert.Equal(shown, Counter);
        }

        Assert.Equal(((1, 10), AbilityRoomState.Active), (Held, Lab.CurrentState));
    }

    private void BoardWith(double secondsLeft)
    {
        AddFile("boosts/manager.object", Files.Read("boosts/manager.object")!.Replace("\"m_CooldownTime\": 20", "\"m_CooldownTime\": 240"));
        Board(Save.Finished, () =>
        {
            Wallet.CurrencyGems = 10;
            Shield.UserData.LastUsedTime = Clock.UtcNow.AddSeconds(secondsLeft).AddMinutes(-Shield.CooldownTime).Ticks;
        });
        Enter("AbilityRoom1");
    }
}
