/*
 * Tests the ship as the player's home: its floors at different stages of a save, rooms that open
 * or grow, and beans that arrive. Board takes a kind of save and, where needed, an action that
 * adjusts the progress for the test. Scenes that play by themselves are pictured at fixed moments,
 * and WaitUntilFree then marks their end. Asserts on the hub, the wallet and the labels check what
 * is left afterwards.
 */
namespace Tests;

public sealed class ShipJourneys : ShipTest
{
    [Journey(EnglishOnly = true)]
    [InlineData(Save.New)]
    [InlineData(Save.HalfPlayed)]
    [InlineData(Save.Finished)]
    public void Floors(Save save)
    {
        Board(save);
        // The number behind each Save is its count of unlocked rooms, which the camera height
        // below relies on.
        Assert.Equal((int)save, Hub.TotalUnlockedRooms);
        Picture("cockpit");
        ZoomOut();
        Picture("top");
        // Half the height of the topmost floor: with 12 rooms that is 11 / 2 = 5.5 room heights.
        Hub.SetCameraPosition(Eye.WithY(((int)save - 1) * ShipHubController.m_ROOM_HEIGHT / 2f));
        Player.Wait(0.2f);
        Picture("middle");
        Hub.SetCameraPosition(Eye.WithY(4f));
        Player.Wait(0.2f);
        Picture("bottom");
        Player.Click("Transporter");
        WaitUntilFree();
        Picture("transporter");
    }

    [Journey(EnglishOnly = true)]
    [InlineData(0)]
    [InlineData(1)]
    [InlineData(2)]
    public void OnePlanetInsideAndOut(int planet)
    {
        Board(Save.HalfPlayed, () => GameProgress.Instance.CurrentPlanet = planet);
        Picture("cockpit");
        ZoomOut();
        Picture("beside the ship");
    }

    [Journey(EnglishOnly = true)]
    public void ARoomOpens()
    {
        Board(Save.New, () => MarkPlayed(LevelsToOpen("Replicator")));
        BeginOpening("Replicator");
        // Each wait starts where the last picture was taken, so the four fall at about 2, 3.8, 5.3
        // and 8.6 seconds. The player must not be free at any of them.
        foreach ((float seconds, string picture) in new[] { (2f, "jacks"), (1.8f, "sliding in"), (1.5f, "dark"), (3.3f, "finale") })
        {
            Player.Wait(seconds);
            Assert.False(IsFree);
            Picture(picture);
        }

        WaitUntilFree();
        Assert.Equal((4, Room("Replicator")), (Hub.TotalUnlockedRooms, Hub.SelectedRoom));
        // With four rooms the cockpit belongs on the fourth floor, three heights up, so the new
        // room has pushed in beneath it.
        Assert.Equal(3 * ShipHubController.m_ROOM_HEIGHT, Room("Cockpit").Transform.Position.Y, 0.001f);
    }

    [Journey(EnglishOnly = true)]
    public void TheLastDoorOpens()
    {
        // The finished save has the door open already; it is locked again so that it can open
        // here.
        Board(Save.Finished, () => RecordOf("LastDoor").Unlocked = false);
        BeginOpening("LastDoor");
        Player.Wait(2.6f);
        Picture("chain");
        Player.Wait(1.7f);
        Picture("sinking");
        WaitUntilFree();
        Picture("open");
        Assert.Equal(12, Hub.TotalUnlockedRooms);
    }

    [Journey]
    public void ARoomGrows()
    {
        // Starts the canteen at level 1, so that building once must give level 2.
        Board(Save.HalfPlayed, () => RecordOf("Canteen").CurrentLevel = 1);
        ShipRoomBase canteen = Enter("Canteen");
        Picture("before");
        Player.Click("Canteen/Hopper");
        Player.WaitFor<RoomUpgradePopup>();
        Picture("offer");
        Player.Click("Build");
        Player.Wait(0.5f);
        Picture("rush");
        Player.Wait(1f);
        Picture("dust");
        Player.Wait(0.9f);
        Picture("grown");
        Assert.True(canteen.Transform.Find("Body/Hopper/Lodger/Bean")!.SceneObject.ActiveInHierarchy);
        // The gems are in the wallet at once, but the counter on screen still reads 0. It catches
        // up only after OK, as the last assert checks.
        Assert.Equal((5, "0"), (Wallet.CurrencyGems, Player.Read("Gems/Number")));
        Player.Click("OK");
        WaitUntilFree();
        Player.Wait(1.5f);
        Assert.Equal((2, "5"), (canteen.CurrentLevel, Player.Read("Gems/Number")));
    }

    [Journey(EnglishOnly = true)]
    public void BeansComeHome()
    {
        Board(Save.HalfPlayed, () =>
        {
            GameProgress.Instance.BeanTypeLastCollected = "Spotted";
            // All of the player's beans count as collected since the last visit, so there are some
            // to beam in.
            GameProgress.Instance.BeansCollectedSinceShip = LevelManager.Instance.PlayersTotalZimbleBeans;
        });
        ShipZimbleBeanActivator first = Room("Transporter").GetComponentInChildren<ShipZimbleBeanActivator>()!;
        Assert.False(first.IsShowing);
        // The bean must be hidden on boarding and appear only during the scene, which proves that
        // it arrived.
        Player.WaitUntil(() => first.IsShowing);
        Player.Wait(0.8f);
        Picture("beams");
        WaitUntilFree();

        Enter("Transporter");
        Picture("arrived");
        Player.Click("Spotted Beans");
        Player.Click("OK");
        Assert.True(first.CurrencyType.InfoRead);

        ZoomOut();
        Player.Click("Locked Floor");
        WaitUntilFree();
        Picture("last door");
        // The locked floor takes the camera to height 4, the same as the bottom view in Floors.
        Assert.Equal(new Vector3(0f, 4f, -25f), Eye);
    }
}
