namespace Tests;

public sealed class WrongClockTests : ShipTest
{
    private static GameProgress Progress => GameProgress.Instance;

    private static StorePlayerData Shop => MiscData.Instance.StorePlayerData;

    private static BoostBase Shield => BoostManager.Instance.GetBoost(BoostIDTable.BoostID("Shield"))!;

    /// <summary>Which of the things that come back with time are there.</summary>
    private static (bool Satellite, bool Adverts, bool Charge, bool Featured, bool Offers) Ready => (
        Hub.GetComponentInChildren<Satellite>(includeInactive: true)!.ReadyToShowSatellite,
        Progress.CinemaAdvertsRemaining > 0,
        ((AbilityRoom)Room("AbilityRoom1")).TimeLeft <= TimeSpan.Zero,
        !Shop.HasPurchasedFeaturedItemToday(0),
        Shop.HasUnseenOffers);

    [Fact]
    public void WhatWasUsedUpInAYearToComeIsBackADayAfterTheClockWasPutRight()
    {
        DateTime today = Clock.UtcNow;
        Clock.UtcNow = today.AddYears(5);
        Board(Save.HalfPlayed);
        Progress.SatelliteLastAppearance = Clock.UtcNow.Ticks;
        Progress.CinemaAdvertsRemaining = 0;
        Shield.DecreaseBoostQuantity(1, logAsUsed: true);
        Shop.PurchaseFeaturedItem(0);
        StoreDataManager.Instance.StoreBundleSelector.GetBundles();
        Shop.HasUnseenOffers = false;

        StartAt(today);
        Assert.Equal(default, Ready);

        StartAt(today.AddHours(25));
        Assert.Equal((true, true, true, true, true), Ready);
    }

    private void StartAt(DateTime now)
    {
        Player.Quit();
        Clock.UtcNow = now;
        BootToShip();
    }
}
