/*
 * Tests the satellite that visits the ship with a prize: when it appears, how it holds the camera,
 * and that its prize and its departure are saved together. Open zooms out, clicks the satellite
 * and waits for its popup, so the satellite must be there before the call. Belongings boils down
 * what the player owns to a string, and a prize shows as a change in it.
 */
namespace Tests;

public sealed class SatelliteTests : ShipTest
{
    private static Satellite Satellite => Hub.GetComponentInChildren<Satellite>(includeInactive: true)!;

    /// <summary>Changes with whatever the satellite can bring.</summary>
    private static string Belongings => string.Join(
        ' ', Wallet.CurrencyCoins, Wallet.CurrencyGems, LivesManager.Instance.InfiniteLivesActive,
        new[] { "Shield", "Magnet", "CoinMultiplier", "SpeedBoost", "MultiTarget" }.Sum(id => BoostManager.Instance.GetBoost(BoostIDTable.BoostID(id))!.BoostQuantity));

    /// <summary>
    /// The two half-played rows lie just either side of four hours; the new save stays without a
    /// visit even after nine.
    /// </summary>
    [Theory]
    [InlineData(Save.New, 9, false)]
    [InlineData(Save.HalfPlayed, 3.9, false)]
    [InlineData(Save.HalfPlayed, 4.1, true)]
    public void ItComesEveryFourHoursOnceTheShopIsOpen(Save save, double hoursAgo, bool comes)
    {
        Board(save, () => GameProgress.Instance.SatelliteLastAppearance = Time.UtcNow.AddHours(-hoursAgo).Ticks);
        Assert.Equal(comes, Satellite.SceneObject.ActiveSelf);
    }

    [Fact]
    public void ItHoldsTheCameraUntilItHasLeftAndThenGivesTheRoomBack()
    {
        Board(Save.HalfPlayed);
        Vector3 before = Eye;
        Player.DoubleClicksAfter = 0.6f;
        Open();
        Assert.Equal(11f, Eye.X, 0.01f);
        Player.Click("OK");
        // The wait ends at whichever comes first, so the next line fails if the player is freed
        // while the satellite is still there.
        Player.WaitUntil(() => IsFree || !Satellite.SceneObject.ActiveSelf);
        Assert.False(IsFree);
        WaitUntilFree();
        Assert.Equal((before, false, true), (Eye, Satellite.SceneObject.ActiveSelf, Hub.SatelliteHidden));

        // Zero ticks lies far in the past, which makes the next visit due at once.
        GameProgress.Instance.SatelliteLastAppearance = 0;
        Player.Wait(1.5f);
        Open();
    }

    [Fact]
    public void AKillAtAnyFrameLeavesThePrizeOrTheSatellite()
    {
        Board(Save.HalfPlayed);
        string before = Belongings;
        HashSet<(bool Given, bool Gone)> found = [];
        foreach (MemoryDataFolder data in Player.DataAtEveryFrame(Open))
        {
            Player.Kill(data);
            BootToShip();
            found.Add((Belongings != before, !Satellite.ReadyToShowSatellite));
        }

        // Order puts false before true. Both outcomes must turn up, and a mixed pair would mean a
        // prize given twice or lost.
        Assert.Equal([(false, false), (true, true)], found.Order());
    }

    [Fact]
    public void AnAdvertBringsOneMorePrize()
    {
        Board(Save.HalfPlayed);
        Open();
        // Taken after the first prize has been given, so a later difference can come only from the
        // advert.
        string first = Belongings;
        Player.Wait(0.5f);
        Player.Click("Advert");
        Player.Click("Collect");
        Player.WaitFor<SatellitePopup>();
        Assert.NotEqual(first, Belongings);
        Assert.False(Player.CanClick("Advert"));
        Player.Click("OK");
        WaitUntilFree();
    }

    private void Open()
    {
        ZoomOut();
        Player.Click(Satellite);
        Player.WaitFor<SatellitePopup>();
    }
}
