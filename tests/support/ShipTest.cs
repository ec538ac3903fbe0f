namespace Tests;

/// <summary>Aboard the ship, with a save that has come as far as the test needs.</summary>
public abstract class ShipTest(bool withEvents = false, bool withStory = false) : GameTest(withEvents, withStory)
{
    private static readonly Dictionary<string, string[]> s_BoostsOfRooms = new()
    {
        ["Canteen"] = ["Magnet", "CoinMultiplier", "SpeedBoost"],
        ["AbilityRoom1"] = ["Shield"],
        ["AbilityRoom2"] = ["MultiTarget"],
    };

    /// <summary>The number of floors that the ship has.</summary>
    public enum Save
    {
        New = 3,
        HalfPlayed = 7,
        Finished = 12,
    }

    protected static ShipHubController Hub => ShipHubController.Instance;

    protected static Vector3 Eye => Hub.ShipCamera.Transform.Position;

    /// <summary>Camera, clicks and HUD are the player's.</summary>
    protected static bool IsFree => Hub is { IsQuiet: true, TakesClicks: true, TouchControls.AllowCameraMovement: true, MainFlowFinished: true }
        && Hub.ShipFlow.GetVariable("RedoLevelCheck") is false;

    protected static ShipRoomBase Room(string id) => Hub.GetShipRoomByID(id)!;

    protected static ShipRoomUserData RecordOf(string room) => GameProgress.Instance.GetShipRoomUserData(RoomIDTable.RoomID(room)!);

    /// <summary>Marks so many levels as played, with all their beans, and opens their sectors. Their rewards count as given.</summary>
    protected static void MarkPlayed(int levels)
    {
        foreach (LevelField level in LevelManager.Instance.Levels.Take(levels))
        {
            GameProgress.Instance.HasPlayedFirstLevel = true;
            (GameProgress.Instance.CurrentPlanet, GameProgress.Instance.CurrentSector) = (level.Sector.Planet.Index, level.Sector.Index);
            level.Sector.Planet.PersistentData.PlanetUnlocked = level.Sector.PersistentData.SectorUnlocked = true;
            level.Sector.PersistentData.RewardGivenOut = level.PersistentData.LevelPlayed = true;
            level.PersistentData.SetZimbleBeanData((1L << level.ZimbleBeansInLevel) - 1);
        }
    }

    /// <summary>In the save, with their boosts. They show after the next boot.</summary>
    protected static void OpenEarnedRooms()
    {
        foreach (ShipRoomBase room in Hub.Rooms.Where(room => room is { ReadyToUnlock: true, IsEventRoom: false }))
        {
            RecordOf(room.ID.ID).Unlocked = true;
            foreach (string boost in s_BoostsOfRooms.GetValueOrDefault(room.ID.ID, []))
            {
                BoostManager.Instance.GetBoost(BoostIDTable.BoostID(boost))!.UnlockBoost();
            }
        }
    }

    /// <summary>How many levels have to be played for a room to open.</summary>
    protected static int LevelsToOpen(string room) => 1 + LevelManager.Instance.Levels.ToList().IndexOf(
        ShipRoomDataManager.Instance.GetRoomByID(RoomIDTable.RoomID(room))!.LevelToUnlock.GetLevel(LevelManager.Instance)!);

    /// <summary>Boots onto the ship. Every room that the save has earned is open, and none is upgraded.</summary>
    /// <param name="change">Further changes to the save, made before the boot that counts.</param>
    protected void Board(Save save = Save.New, Action? change = null)
    {
        BootToShip();
        if (save != Save.New || change != null)
        {
            MarkPlayed(save == Save.New ? 0 : LevelsToOpen(save == Save.Finished ? "LastDoor" : "Canteen"));
            OpenEarnedRooms();
            change?.Invoke();
            Player.Quit();
            BootToShip();
        }
    }

    /// <summary>Puts the camera into a room at once.</summary>
    protected ShipRoomBase Enter(string room)
    {
        Room(room).FocusOnRoom(0f, 0f, false, true, ShipHubController.RoomOffsets.Centre, null);
        Player.Wait(0.4f);
        return Room(room);
    }

    /// <summary>Begins a dark room's show, as its beat of the story does.</summary>
    protected void BeginOpening(string room)
    {
        WaitUntilFree();
        Room(room).FlowUnlock(
            () =>
            {
                Hub.AllowCameraMovement();
                Room(room).FocusOnRoom(-1f, 0f, false, true, ShipHubController.RoomOffsets.Centre, null);
            },
            lUseFollowCamera: true);
    }

    /// <summary>Takes what an upgrade gives. Of several rewards it is the first.</summary>
    protected void TakeReward()
    {
        Player.WaitUntil(() => UIManager.Instance.TopPanel is RewardPopup or RewardChoicePopup);
        if (UIManager.Instance.TopPanel is RewardChoicePopup choice)
        {
            Player.Click(choice.GetComponentInChildren<RewardChoice>()!);
        }

        Player.Click("OK");
        WaitUntilFree();
    }

    protected void WaitUntilFree() => Player.WaitUntil(() => IsFree);

    /// <summary>What is drawn in a tall window, which shows all twelve floors at once.</summary>
    protected int TrianglesOfTheWholeShip()
    {
        Screen.SetSize(720, 1280);
        ZoomOut();
        Hub.SetCameraPosition(Eye.WithY(51f));
        var seen = new DrawList();
        seen.Gather(Hub.ShipCamera);
        return seen.Batches.ToArray().Sum(batch => batch.Mesh.Triangles.Length / 3 * batch.InstanceCount);
    }

    /// <summary>Turns the wheel until the camera is as far away as it goes.</summary>
    protected void ZoomOut()
    {
        Player.Scroll(-8f);
        Player.Wait(1f);
    }
}
