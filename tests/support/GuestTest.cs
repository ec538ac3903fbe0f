namespace Tests;

/// <summary>A half-played ship on which the events start and end as they do in the game.</summary>
public abstract class GuestTest() : ShipTest(withEvents: true)
{
    protected static UIPanel? Top => UIManager.Instance.TopPanel;

    protected static EventID[] Running => Array.ConvertAll(EventManager.Instance.CurrentEvents, running => running.ID);

    private static bool IsSettled => IsFree && Hub.IsIdle && EventManager.Instance.Events.All(IsAsTheCalendarSays);

    protected static EventBase Event(EventID id) => EventManager.Find(id)!;

    protected static EventRoom Pod(EventID id) => (EventRoom)Room($"{id}EventRoom");

    /// <summary>What a sign on the front of the focused pod says.</summary>
    protected static string Sign(string name) => Hub.SelectedRoom!.Transform.Find($"Body/{name}/Label")!.GetComponent<Label>()!.Text;

    /// <summary>One o'clock on the first day of a week of this guest's.</summary>
    public static DateTime WeekOf(EventID guest) =>
        new DateTime(2026, 3, 5, 1, 0, 0, DateTimeKind.Utc).AddDays(7 * Array.IndexOf([EventID.A01, EventID.B01, EventID.C01], guest));

    protected void BoardAt(DateTime now, Action? change = null)
    {
        Clock.UtcNow = now;
        Player.FramesPerSecond = 20f;
        Board(Save.HalfPlayed, change);
    }

    /// <summary>Boards in a week that has been introduced already.</summary>
    protected EventBase BoardWith(EventID guest, int points = 0)
    {
        BoardAt(WeekOf(guest), () => (Event(guest).EventInProgress, Event(guest).UserData.PointsCollected) = (true, points));
        Settle();
        return Event(guest);
    }

    /// <summary>Lets the time pass aboard, up to the ship's next look at the calendar.</summary>
    protected void StayUntil(DateTime then)
    {
        Clock.UtcNow = then;
        ServerTimeCheck.GetServerTime();
        Run(30.5f, dt: 0.1f);
    }

    protected void ComeBackAt(DateTime then)
    {
        Player.Quit();
        Clock.UtcNow = then;
        Player.Boot();
    }

    /// <summary>Clicks through intros and prizes until the ship is his again, and answers which popups those were.</summary>
    protected List<string> Settle()
    {
        List<string> seen = [];
        Player.WaitUntil(() => ServerTimeCheck.LocalTimeIsCorrect);
        Player.Wait(0.2f);
        while (true)
        {
            Player.WaitUntil(() => IsSettled || Top is EventIntroPopup or RewardPopup or ChristmasEventIntroPopup or DailyRewardEventIntroPopup);
            if (IsSettled)
            {
                return seen;
            }

            seen.Add(Top!.GetType().Name);
            Assert.InRange(seen.Count, 0, 10);
            foreach (string button in Top is EventIntroPopup ? ["Next", "Next", "Next"] : (string[])["OK"])
            {
                Player.Click(button);
            }
        }
    }

    private static bool IsAsTheCalendarSays(EventBase liveEvent) => liveEvent.EventInProgress == liveEvent.ShouldBeActive
        && (liveEvent is DailyRewardEvent or { EventInProgress: false } || Pod(liveEvent.ID).Unlocked);
}
