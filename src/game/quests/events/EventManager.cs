namespace Zimbler.Quests;

/// <summary>All live events. The rest of the game asks here which of them run, and what they want to be heard.</summary>
public sealed partial class EventManager : SceneSingleton<EventManager>
{
    [Authored] private int m_QuestIconPriority = 2;
    [Authored] private EventBase[] m_Events = [];
    [Authored] private bool m_ForceEventsOff;
    [Authored] private bool m_ForceEventsActive;

    public static Log Log { get; } = Log.Create("Events");

    public int QuestIconPriority => m_QuestIconPriority;

    public bool ForceEventsOff => m_ForceEventsOff;

    public bool ForceEventsActive => m_ForceEventsActive;

    /// <summary>Whether the next guest may still be announced. It is not saved.</summary>
    public bool ShowComingSoonTask { get; set; } = true;

    public IReadOnlyList<EventBase> Events => m_Events;

    public EventBase[] CurrentEvents => Array.FindAll(m_Events, liveEvent => liveEvent.EventInProgress);

    public EventBase? ReadyEvent => Array.Find(m_Events, liveEvent => liveEvent.ShouldBeActive && !liveEvent.EventInProgress);

    /// <summary>An event's own level counts only for that event, any other level for all that run.</summary>
    private IEnumerable<EventBase> EventsOfLevel => CurrentEvents.Where(liveEvent => CountsInThisLevel(liveEvent.ID));

    /// <summary>The event, if it runs and the level that is being played counts for it.</summary>
    public static T? Counting<T>(EventID id)
        where T : EventBase => CountsInThisLevel(id) && Find(id) is T { EventInProgress: true } running ? running : null;

    /// <summary>Like <see cref="GetEvent"/>, for callers that also run without a game, such as the store's conditions.</summary>
    public static EventBase? Find(EventID id) => Instance != null ? Instance.GetEvent(id) : null;

    public EventBase? GetEvent(EventID id)
    {
        foreach (EventBase liveEvent in m_Events)
        {
            if (liveEvent.ID == id)
            {
                return liveEvent;
            }
        }

        return null;
    }

    public T? GetEvent<T>(EventID id)
        where T : EventBase => GetEvent(id) as T;

    public EventBase? GetActiveEvent(Type kind) => Array.Find(CurrentEvents, liveEvent => liveEvent.GetType() == kind);

    public bool EventEnabled(Type kind) => GetActiveEvent(kind) != null;

    public void IncrementEventPoints() => EventsOfLevel.ToList().ForEach(liveEvent => liveEvent.IncrementEventPoints());

    public void CompleteCurrentRewardTier() => EventsOfLevel.ToList().ForEach(liveEvent => liveEvent.DEBUG_CompleteCurrentTier());

    public void SuspendAllEvents() => Array.ForEach(m_Events, liveEvent => liveEvent.SuspendEvent());

    public CoinMelody? GetCoinMelody(eMelodyTypes type) => Beside<CoinMelodyProvider>().FirstOrDefault()?.CoinMelody(type);

    public bool GetEventShipMusic(out AudioControllerNew.AmbientClip music) =>
        Choose(Beside<ShipMusicProvider>().Select(offer => (offer.ShipMusic, offer.ShipMusicPriority)), out music);

    public bool GetEventLevelMusic(EventID eventLevel, out AudioControllerNew.AmbientClip music) => Choose(
        Beside<LevelMusicProvider>()
            .Where(offer => eventLevel == EventID.None ? !offer.EventLevelSpecific : offer.GetComponent<EventBase>()!.ID == eventLevel)
            .Select(offer => (offer.LevelMusic, offer.ShipMusicPriority)),
        out music);

    protected override void OnStart()
    {
        ServerTimeCheck.OnTimeReturned += OnTimeReturned;
        OnTimeReturned(ServerTimeCheck.LocalTimeIsCorrect);
        Arbiscope.AddToggle(-1, "Force Events Off", m_ForceEventsOff, on => m_ForceEventsOff = on);
        Arbiscope.AddToggle(-1, "Force Events Active", m_ForceEventsActive, on => m_ForceEventsActive = on);
        Arbiscope.AddFunction(-1, "Complete Event Tier", CompleteCurrentRewardTier);
    }

    protected override void OnDestroy() => ServerTimeCheck.OnTimeReturned -= OnTimeReturned;

    private static bool CountsInThisLevel(EventID id) => GameController.Instance.EventLevel == EventID.None || GameController.Instance.EventLevel == id;

    /// <summary>The highest priority wins, and of two alike the later.</summary>
    private static bool Choose(IEnumerable<(AudioControllerNew.AmbientClip Music, int Priority)> offers, out AudioControllerNew.AmbientClip music)
    {
        music = offers.Where(offer => offer.Music.IsValid).OrderBy(offer => offer.Priority).LastOrDefault().Music;
        return music.IsValid;
    }

    private IEnumerable<T> Beside<T>()
        where T : Component => CurrentEvents.Select(liveEvent => liveEvent.GetComponent<T>()).OfType<T>();

    private void OnTimeReturned(bool isCorrect)
    {
        if (isCorrect && GameProgress.Instance.IsValid)
        {
            Array.ForEach(m_Events, liveEvent => liveEvent.FollowCalendar());
        }
    }
}
