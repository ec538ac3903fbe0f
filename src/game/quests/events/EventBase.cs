namespace Zimbler.Quests;

/// <summary>
/// One live event: its place in the calendar, the player's saved state, and how it shows itself. It never starts or ends by
/// itself; the ship's events graph tells it when.
/// </summary>
public abstract partial class EventBase : Component
{
    [Authored] private EventID m_EventID;
    [Authored] private InspectorLocalisation m_EventName;
    [Authored] private ShipHubController.ShipCharacters m_NarrativeCharacter;
    [Authored] private Sprite? m_EventCharacterPortrait;
    [Authored] private InspectorLocalisation m_TaskIconClickText;
    [Authored] private SceneObject? m_DefaultPrizeIconTemplate;
    [Authored] private AudioClipBase? m_CounterAudioClip;
    [Authored] private AudioClipBase? m_EventAudioClip;
    [Authored] private bool m_ShowOnSummary;

    private EventToast? m_ToastData;
    private EventOutfits? m_OutfitData;

    public EventID ID => m_EventID;

    public string EventName => m_EventName.LocalisedText;

    public ShipHubController.ShipCharacters NarrativeCharacter => m_NarrativeCharacter;

    public Sprite? EventCharacterPortrait => m_EventCharacterPortrait;

    public string TaskIconClickText => Texts.Of(m_TaskIconClickText.LocalisationEnum, $"{CurrentTierPointsCollected}", $"{CurrentPointsNeeded}");

    public SceneObject? DefaultPrizeSprite => m_DefaultPrizeIconTemplate;

    public AudioClipBase? CounterAudioClip => m_CounterAudioClip;

    public AudioClipBase? EventAudioClip => m_EventAudioClip;

    public bool DisplayOnLevelSummary => m_ShowOnSummary;

    public Sprite? ToastIcon => m_ToastData?.ToastIcon;

    public EventToast.ToastData RandomToastData => m_ToastData?.RandomToastData ?? default;

    public CharacterManager.CharacterData? EventOutfit => m_OutfitData?.EventOutfit;

    public bool WearingBonusOutfit => m_OutfitData?.WearingBonusOutfit ?? false;

    public bool WearingEventOutfit => m_OutfitData?.WearingEventOutfit ?? false;

    public int BonusOutfitMultiplier => m_OutfitData?.BonusOutfitMultiplier ?? 1;

    public int EventOutfitMultiplier => m_OutfitData?.EventOutfitMultiplier ?? 1;

    public int CurrentMultiplier => m_OutfitData?.CurrentMultiplier ?? 1;

    /// <summary>Looked up at each use, like <see cref="Data"/>: a reload replaces both.</summary>
    public EventUserData UserData => GameProgress.Instance.GetEventUserData(Enum.GetName(m_EventID)!);

    /// <summary>Not while the clock has been put back to before it began: it goes on when that is right again.</summary>
    public bool EventInProgress
    {
        get => UserData.InProgress && !EventManager.Instance.ForceEventsOff && !IsStillToCome;
        set => UserData.InProgress = value;
    }

    public bool ShouldBeActive => Data is { } data
        && (EventManager.Instance.ForceEventsActive || (data.EventShouldBeActive && !IsLeftOver && !EventManager.Instance.ForceEventsOff));

    public bool EventComplete => UserData.EventComplete;

    public TimeSpan TimeRemaining => new(Data?.TimeLeftOfCurrentEvent ?? 0);

    public TimeSpan TimeUntilNextEvent => new(Data?.TimeUntilNextEvent ?? 0);

    public int RoomNode
    {
        get => UserData.RoomNode;
        set => UserData.RoomNode = value;
    }

    protected EventData? Data => EventDataManager.Instance.GetEventByID(m_EventID);

    /// <summary>The game was closed, or the computer asleep, at the end of an occurrence that has still to be ended.</summary>
    private bool IsLeftOver => UserData is { InProgress: true, OccurrenceStart: > 0 and var start } && start < Data?.TimeLastStart;

    /// <summary>A record from further ahead than the next occurrence is a mistake of the clock, and ends like any other.</summary>
    private bool IsStillToCome => UserData.OccurrenceStart is var start && start > Time.UtcNow.Ticks
        && Data is { EventShouldBeActive: false } data && start <= Time.UtcNow.Ticks + data.TimeUntilNextEvent;

    public EventToast.ToastData GetToastData(int index) => m_ToastData?.GetToastData(index) ?? default;

    public CharacterManager.CharacterData? BonusOutfit(int index) => m_OutfitData?.BonusOutfit(index);

    /// <summary>
    /// The record knows which occurrence it is about, and is emptied once another has begun. In an older save it only knows
    /// when the game was last started in it.
    /// </summary>
    public virtual void FollowCalendar()
    {
        if (Data is not { } data)
        {
            return;
        }

        EventUserData record = UserData;
        if (record is { InProgress: true, OccurrenceStart: 0 })
        {
            long lastSeen = Settings.Instance.LastTimeBooted;
            record.OccurrenceStart = lastSeen > 0 && lastSeen < data.PreviousEnd ? lastSeen : data.TimeLastStart;
        }
        else if (!record.InProgress && record.OccurrenceStart != 0 && record.OccurrenceStart != data.TimeLastStart && data.EventShouldBeActive)
        {
            record.Reset();
        }
    }

    public void StartEvent()
    {
        FollowCalendar();
        if (!EventInProgress && ShouldBeActive)
        {
            OnEventStarted();
            RefreshShipTasks();
        }
    }

    /// <summary>Once its time is up, makes it ready for the next. Left complete, it would begin that with every prize taken.</summary>
    public void EndEvent()
    {
        if ((EventInProgress || EventComplete) && !ShouldBeActive)
        {
            OnEventEnded();
            RefreshShipTasks();
        }
    }

    /// <summary>Every prize was won.</summary>
    public void CompleteEvent()
    {
        (UserData.EventComplete, EventInProgress) = (true, false);
        Report("Event_Complete");
    }

    /// <summary>Stops the event, but keeps its points.</summary>
    public void SuspendEvent()
    {
        if (EventInProgress)
        {
            EventInProgress = false;
            UpdateReplicatorRoom();
        }
    }

    /// <summary>An event's prize wheel comes and goes with it.</summary>
    public void UpdateReplicatorRoom()
    {
        if (ShipHubController.Instance != null)
        {
            ShipHubController.Instance.GetShipRoom<ReplicatorRoom>()?.UpdateReplicatorDatas();
        }
    }

    public void ShowEventIntroUI(Action? callback)
    {
        if (GetComponent<IEventIntroUICreator>() is { } intro)
        {
            intro.ShowEventIntroUI(this, callback);
        }
        else
        {
            callback?.Invoke();
        }
    }

    protected override void OnCreate() => (m_ToastData, m_OutfitData) = (GetComponent<EventToast>(), GetComponent<EventOutfits>());

    protected virtual void OnEventStarted()
    {
        (UserData.OccurrenceStart, EventInProgress) = (Data?.TimeLastStart ?? 0, true);
        Report("Event_Start");
        UpdateReplicatorRoom();
        OfferTaskAgain();
    }

    /// <summary>Points and prizes stay in the record until the next occurrence: if only a wrong clock has ended this one, it goes on from there.</summary>
    protected virtual void OnEventEnded()
    {
        (UserData.InProgress, UserData.EventComplete, UserData.RoomNode) = (false, false, -1);
        UpdateReplicatorRoom();
    }

    private void Report(string what, Dictionary<string, string>? more = null) =>
        KestraneMetrics.LogEventWithParameters(what, new([new("EventType", $"{m_EventID}"), .. more ?? []]));
}
