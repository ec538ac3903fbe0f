/*
 * Runs one routine that ends events whose time is over and starts the one that is ready, one at a
 * time. A clock reply raises m_TimeWasTold; Run wakes on it, opens the rooms of running events,
 * then works until nothing is due. End and Begin both finish in TellTheShip, which saves and
 * refreshes the ship.
 */
namespace Zimbler.StandIns;

/// <summary>Stands in for the ship's events graph: whenever the clock has proved right, it ends and starts what the calendar says.</summary>
public sealed class EventsFlow : Component
{
    /// <summary>
    /// Starts as true so that the first round needs no new clock reply, though the clock must still
    /// be right.
    /// </summary>
    private bool m_TimeWasTold = true;

    /// <summary>Whether it still has something to show.</summary>
    public bool IsBusy { get; private set; }

    private static ShipHubController Hub => ShipHubController.Instance;

    private static bool PlayerIsIdle => Hub is { IsQuiet: true, TakesClicks: true, TouchControls.AllowCameraMovement: true, ShipFlow.IsBusy: false }
        && InitialLoadingScreen.Instance == null && !UIManager.Instance.IsFading;

    protected override void OnStart()
    {
        ServerTimeCheck.OnTimeReturned += OnTimeReturned;
        // Checked once, at the start: if that level has not been played, Run is never started by
        // this component.
        if (new LevelDefinition(0, 0, 2, 0).FindLevel(LevelManager.Instance) is { PersistentData.LevelPlayed: true })
        {
            StartRoutine(Run());
        }
    }

    protected override void OnDestroy() => ServerTimeCheck.OnTimeReturned -= OnTimeReturned;

    private static bool IsOver(EventBase liveEvent) => liveEvent is { EventInProgress: true, ShouldBeActive: false };

    /// <summary>A holiday has none, and a guest's is only made while he is scheduled.</summary>
    private static EventRoom? RoomOf(EventBase liveEvent) =>
        liveEvent is DailyRewardEvent ? null : Hub.GetShipRoomByID(RoomIDTable.RoomID($"{liveEvent.ID}EventRoom")) as EventRoom;

    private static void OpenRoomsOfRunningEvents()
    {
        foreach (EventBase liveEvent in EventManager.Instance.CurrentEvents.Where(running => running.ShouldBeActive))
        {
            if (RoomOf(liveEvent) is { Unlocked: false } room)
            {
                room.ActivateEventRoom(null, playAnimation: false);
            }
        }
    }

    private static IEnumerator<Wait> End(EventBase liveEvent)
    {
        // A holiday's full tier is a day that has been paid.
        while (liveEvent is { CurrentTierIsFull: true } and not DailyRewardEvent)
        {
            // Goes on when the rewards have been shown or when the purchase fails, and then looks
            // at the tier again.
            yield return MainFlow.Done(next => liveEvent.PurchaseCurrentRewards(() => liveEvent.ShowRewards(next), next));
        }

        if (RoomOf(liveEvent) is { Unlocked: true } room)
        {
            // The camera is sent to the cockpit only if it is panned away from offset 0; otherwise
            // there is nothing to do afterwards.
            room.DeactivateEventRoom(Hub.TouchControls.PanXOffset == 0f ? null : Hub.GoToCockpitRoom);
        }

        liveEvent.EndEvent();
        TellTheShip(liveEvent);
    }

    private static IEnumerator<Wait> Begin(EventBase liveEvent)
    {
        if (liveEvent.ID == EventID.V01)
        {
            yield return MainFlow.Done(next => UIManager.Instance.Push<ValentinesLetterPopup>()?.InitialSetup(
                [Texts.Of(LocalisationEnum.Letter_Line1), Texts.Of(LocalisationEnum.Letter_Line2)], next));
        }

        // The intro has to call back before StartEvent runs, so the event is not in progress on
        // its account while the player still reads.
        yield return MainFlow.Done(liveEvent.ShowEventIntroUI);
        liveEvent.StartEvent();
        TellTheShip(liveEvent);
        // Checked after StartEvent, so a room opens only for an event that is really in progress.
        // A holiday has no room and is finished here.
        if (liveEvent.EventInProgress && RoomOf(liveEvent) is { } room)
        {
            yield return Wait.For(MainFlow.Visit(room, MainFlow.OpeningDistance));
            yield return MainFlow.Done(next => room.ActivateEventRoom(next, playAnimation: true));
            Hub.PopToRoom(room);
        }
    }

    private static void TellTheShip(EventBase changed)
    {
        // Called after EndEvent or StartEvent, so that the save holds the new state.
        KestraneSaveFile.Instance.Save();
        Hub.ForceRefreshQuests();
        if (changed.GetComponent<ShipMusicProvider>() != null)
        {
            Hub.StartShipMusic();
        }
    }

    private void OnTimeReturned(bool isCorrect) => m_TimeWasTold = true;

    private IEnumerator<Wait> Run()
    {
        EventManager events = EventManager.Instance;
        while (true)
        {
            yield return Wait.Until(() => m_TimeWasTold && ServerTimeCheck.LocalTimeIsCorrect);
            // Cleared before the work, so a clock reply that arrives during it leads to another
            // round instead of being lost.
            m_TimeWasTold = false;
            OpenRoomsOfRunningEvents();
            // An event that is over comes before the ready one, so old events are closed before a
            // new one begins. Both are looked up again on each turn, and the loop stops as soon as
            // the clock is no longer right or events are forced off.
            while (ServerTimeCheck.LocalTimeIsCorrect && !events.ForceEventsOff && (events.CurrentEvents.FirstOrDefault(IsOver) ?? events.ReadyEvent) is { } due)
            {
                // The wait may be long, so the calendar is read again after it.
                IsBusy = true;
                yield return !PlayerIsIdle ? Wait.Until(() => PlayerIsIdle) : Wait.For(IsOver(due) ? End(due) : Begin(due));
            }

            IsBusy = false;
        }
    }
}
