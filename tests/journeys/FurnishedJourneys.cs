/*
 * Pictures furnished rooms of the ship, boarded from a half-played or a finished save. Most steps
 * go through Show, which makes a change, lets time pass and then takes a picture, so that
 * sequences are caught partway. The steps of a test build on each other, as the room keeps the
 * state the last one left.
 */
namespace Tests;

public sealed class FurnishedJourneys : ShipTest
{
    [Journey]
    public void Cockpit()
    {
        Board(Save.HalfPlayed);
        CockpitRoom cockpit = Hub.GetShipRoom<CockpitRoom>()!;
        Picture("map");
        foreach (int lever in new[] { 1, 2, 3 })
        {
            Show(() => Player.Click($"Lever {lever}"), 0.7f);
        }

        Picture("horn");
        Show(cockpit.ShowWaitForQuestScreen, 0.2f);
        Show(() => Player.Click("Navigation Machine"), 3f, "waiting");
        Player.Click("OK");
        Show(cockpit.ShowNarrativeScreen, 3f, "ready");
        Show(() => cockpit.PlayScanningSequence(null, galaxyScan: true), 3f, "scanning");
        WaitUntilFree();
        Show(() => cockpit.ReciveSagaStar(1), 1f, "galaxy and star");
        Show(() => cockpit.TriggerXPSequence(600, 400, 5, null), 2f, "experience");
        // Changes nothing and only lets the experience sequence run on, for a second picture 2.2
        // seconds after the first.
        Show(() => { }, 2.2f, "level up");
    }

    [Journey]
    public void Satellite()
    {
        Board(Save.HalfPlayed);
        ZoomOut();
        Picture("waiting");
        Show(() => Player.Click("Satellite"), 2.6f, "open");
        Player.WaitFor<SatellitePopup>();
        Picture("prize");
        Assert.Empty(Sight.Named("flying-reward"));
    }

    [Journey(EnglishOnly = true)]
    public void Replicator()
    {
        Board(Save.Finished);
        ShipRoomBase room = Enter("Replicator");
        Picture("no token");
        foreach (string colour in new[] { "Prism", "Gold", "Silver" })
        {
            // The name is worked out before the click, so it gives the level about to be built: at
            // level 0 it reads "offer 1".
            Show(() => Player.Click("Replicator/Hopper"), 1f, $"offer {room.CurrentLevel + 1}");
            Player.Click("Build");
            TakeReward();
            Show(() => ReplicatorRoom.ReplicatorUserData(colour).Tokens = room.CurrentLevel, 0.6f, $"level {room.CurrentLevel}");
        }

        Show(() => Player.Click("Cannon"), 0.6f, "confetti");
    }

    [Journey(EnglishOnly = true)]
    public void ShopVaultAndLastDoor()
    {
        Board(Save.Finished);
        Show(() => Enter("Shop"), 0.5f, "shop");
        Show(() => Enter("LastDoor"), 0.5f, "last door");
        Enter("Vault");
        // Each amount is also the name of the heap it must show: 500 coins need "From 500". Single
        // fails if two heaps are active together.
        foreach (int coins in new[] { 0, 500, 2000, 10000 })
        {
            Wallet.CurrencyCoins = coins;
            Show(Hub.UpdateShipHUD, 0.2f, $"vault {coins}");
            Assert.Equal($"From {coins}", Room("Vault").Transform.Find("Body/Heap")!.Children.ToArray().Single(tier => tier.SceneObject.ActiveSelf).Name);
        }
    }

    /// <summary>
    /// The wait comes between the change and the picture, so the seconds choose which moment of an
    /// animation is caught. Without a name the change and the wait still happen.
    /// </summary>
    private void Show(Action change, float seconds, string? picture = null)
    {
        change();
        Player.Wait(seconds);
        if (picture != null)
        {
            Picture(picture);
        }
    }
}
