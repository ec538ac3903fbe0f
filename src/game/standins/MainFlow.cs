/*
 * Goes through what the player has earned in a fixed order: new beans, sector rewards, bonus
 * missions, rooms, then planets. Run does this in rounds and sleeps between them until
 * RedoLevelCheck is set. Done turns a callback into a wait and Quiet holds a step until the hub is
 * free, so that shows follow one another. When a round is finished, the events flow is created if
 * it is not there yet; it borrows Done, Visit and OpeningDistance from here.
 */
using static Zimbler.Hub.ShipHubController;

namespace Zimbler.StandIns;

/// <summary>Stands in for the ship's main graph: it hands the player the ship, and opens whatever he has earned.</summary>
public sealed partial class MainFlow : Component
{
    /// <summary>Where the follow node of a room's opening starts.</summary>
    internal const float OpeningDistance = 62f;

    private const float WarpSeconds = 2.4f;

    /// <summary>
    /// Keyed by room ID; a room that is missing here unlocks no boost.
    /// </summary>
    private static readonly Dictionary<string, string[]> s_BoostsOfRooms = new()
    {
        ["Canteen"] = ["Magnet", "CoinMultiplier", "SpeedBoost"],
        ["AbilityRoom1"] = ["Shield"],
        ["AbilityRoom2"] = ["MultiTarget"],
    };

    /// <summary>
    /// Set to true to ask for another round. Run clears it at the top of a round, so a request made
    /// during one is still seen at its end.
    /// </summary>
    public bool RedoLevelCheck { get; set; }

    /// <summary>Whether it still has something to show.</summary>
    public bool IsBusy { get; private set; }

    private static ShipHubController Hub => ShipHubController.Instance;

    public void Begin()
    {
        if (!PlanetMenuController.Instance.TakesOver)
        {
            Hub.ShowShip();
        }

        // Ends the earlier Run first, since two at once could both hand out the same reward.
        StopAllRoutines();
        StartRoutine(Run());
    }

    public static void UnlockBoostsOf(ShipRoomBase room)
    {
        foreach (string boost in s_BoostsOfRooms.GetValueOrDefault(room.ID.ID, []))
        {
            BoostManager.Instance.GetBoost(BoostIDTable.BoostID(boost))?.UnlockBoost();
        }
    }

    /// <summary>Starts something and waits for its callback.</summary>
    internal static Wait Done(Action<Action> start)
    {
        // The flag lets the callback come at once, even before the wait exists. If the callback
        // never comes, the waiting routine never goes on.
        bool done = false;
        start(() => done = true);
        return Wait.Until(() => done);
    }

    private static Wait Quiet() => Wait.Until(() => Hub.IsQuiet && InitialLoadingScreen.Instance == null);

    /// <summary>Takes the camera to a room, and keeps the player's hands off it there.</summary>
    internal static IEnumerator<Wait> Visit(ShipRoomBase room, float distance = 0f)
    {
        room.FocusOnRoom(1f, distance, true, distance == 0f, RoomOffsets.Centre, Hub.PreventAllInput);
        yield return Wait.Until(() => !Hub.TouchControls.IsInTransition);
    }

    private static IEnumerator<Wait> UnlockPlanets()
    {
        if (Hub.BuildPlanetToUnlockList())
        {
            yield return Quiet();
            yield return Done(PlanetMenuController.Instance.CheckAndUnlockPlanet);
        }
    }

    private static IEnumerator<Wait> GiveSectorReward(Sector sector)
    {
        yield return Quiet();
        yield return Done(next => sector.SectorRewardItem!.Purchase(
            given =>
            {
                // Marked only when the purchase succeeds. A failure goes straight to next, so the
                // round continues and the sector stays unmarked.
                sector.PersistentData.RewardGivenOut = true;
                given.ShowSuccessPopup(next);
            },
            next, "", save: true));
    }

    private static IEnumerator<Wait> ShowNewBeans()
    {
        if (GameProgress.Instance.BeansCollectedSinceShip > 0 && Hub.GetShipRoom<TransporterRoom>() is { } transporter)
        {
            yield return Quiet();
            yield return Wait.For(Visit(transporter));
            Hub.ShowBeansInRooms();
            // ShowBeansInRooms takes no callback, so a fixed time is waited before the camera
            // leaves the room.
            yield return Wait.Seconds(WarpSeconds);
            Hub.GoToCockpitRoom();
        }
    }

    private static void BringZimblerBack()
    {
        if (Hub.GetShipRoom<EngineeringRoom>() is { Unlocked: true } engineering && GameProgress.Instance.LivesSpentSinceTeleporterUpdate > 0)
        {
            engineering.ReturnToShipTeleport(null);
        }
    }

    private static IEnumerator<Wait> Open(ShipRoomBase room)
    {
        yield return Quiet();
        yield return Wait.For(Visit(room, OpeningDistance));
        // Boosts and room are both unlocked before the save below, so one save holds the two
        // together.
        UnlockBoostsOf(room);
        yield return Done(next => room.FlowUnlock(next, lUseFollowCamera: true));
        KestraneSaveFile.Instance.Save();
        Hub.PopToRoom(room);
        Hub.ForceRefreshQuests();
        if (room is EngineeringRoom)
        {
            // Run makes its own call before the rooms are opened, when a locked engine room is
            // passed over, so one that has just opened needs this call.
            BringZimblerBack();
        }
    }

    private IEnumerator<Wait> Run()
    {
        while (true)
        {
            (IsBusy, RedoLevelCheck) = (true, false);
            LevelManager.Instance[0].PersistentData.ReachedSpaceship = true;
            LevelManager.Instance[0][0].PersistentData.PlanetUnlocked = true;
            yield return Wait.For(ShowNewBeans());
            // Sectors without a reward item are dropped here, because GiveSectorReward uses the
            // item without a null check.
            foreach (Sector sector in LevelManager.Instance.GetSectorsWithRewards().Where(sector => sector.SectorRewardItem != null))
            {
                yield return Wait.For(GiveSectorReward(sector));
            }

            foreach (Sector sector in LevelManager.Instance.GetSectorsBonusMissionRewards())
            {
                yield return Quiet();
                yield return Done(next => GameController.Instance.AwardAllBonusMissionsComplete(sector, next));
            }

            BringZimblerBack();
            // False sorts before true, so rooms without a LockedRoomObject open first. The list is
            // read again after each opening, as one room may make another ready, and MinBy gives
            // null when none is left. Event rooms are left to the events flow.
            while (Hub.Rooms.Where(room => room is { ReadyToUnlock: true, IsEventRoom: false }).MinBy(room => room.LockedRoomObject != null) is { } due)
            {
                yield return Wait.For(Open(due));
            }

            yield return Wait.For(UnlockPlanets());
            Hub.ToggleCharacter(ShipCharacters.Mystery, QuestManager.Instance.GetActiveStoryQuests().Any(task => task.StoryData?.Character == ShipCharacters.Mystery));
            Hub.MainFlowFinished = true;
            // Copied only while the parent has no child, so later rounds do not add a second
            // events flow.
            if (Hub.EventsFlow != null && Hub.MainFlows is { ChildCount: 0 })
            {
                Hub.EventsFlow.Copy(Hub.MainFlows);
            }

            IsBusy = false;
            // Falls through at once if a new round was asked for while this one ran.
            yield return Wait.Until(() => RedoLevelCheck);
        }
    }
}
