/*
 * Shows one event's pod with its signs, clickable objects and tune. Initialize locks the room,
 * notes the event's node and hands the event to the objects inside; ActivateEventRoom unlocks it
 * later, with or without the unlocking flow. OnFrame then locks it again when the event is
 * complete or no longer in progress, and rewrites the signs when their values change. Changes of
 * view move the pod to the front or back through animator triggers.
 */
namespace Zimbler.Quests;

/// <summary>A guest's pod beside the ship. It starts locked at every visit, and only the events graph opens it.</summary>
public sealed class EventRoom : OnlineShipRoom, IWritesTexts
{
    private const float MusicFade = 0.5f;

    [Authored] private string m_FocusGainedTrigger = "MoveToFront";
    [Authored] private string m_FocusLostTrigger = "MoveToBack";
    [Authored] private EventID m_EventID;
    [Authored] private Animator m_EventRoomAnimator = null!;
    [Authored] private EventLevelSelectRoomObject? m_LevelSelect;
    [Authored] private EventRewardsRoomObject? m_RewardsObject;
    [Authored] private EventGiveRewardMachine? m_GiveRewardsObject;
    [Authored] private Label m_EventNameText = null!;
    [Authored] private CountdownTimer m_TimeLeftText = null!;
    [Authored] private Label m_EventScoreText = null!;
    [Authored] private AudioMixer? m_Mixer;

    /// <summary>
    /// The event's node as it was at Initialize, or -1 without an event. ActivateEventRoom writes
    /// it back into the event.
    /// </summary>
    private int m_Node = -1;
    /// <summary>
    /// The values behind the signs when UpdateSigns last wrote them, kept to avoid writing the same
    /// texts every frame.
    /// </summary>
    private (long Minutes, int Tier, int Points) m_Written;
    private bool m_IsHeard;

    /// <summary>
    /// Looked up at every read and possibly null, so each use has to allow for a missing event.
    /// </summary>
    public EventBase? Event => EventManager.Find(m_EventID);

    public Transform? PositionNode => Hub.EventNode(Event?.RoomNode ?? -1);

    public override void Initialize(bool lShouldStartUnlocked)
    {
        IsEventRoom = true;
        base.Initialize(false);
        Lock();
        m_Node = Event?.RoomNode ?? -1;
        m_LevelSelect?.InitialSetup(this);
        m_RewardsObject?.Event = Event;
        m_GiveRewardsObject?.Event = Event;
        WriteTexts();
    }

    public void ActivateEventRoom(Action? callback, bool playAnimation)
    {
        // An event forgets its node when it ends, but its pod hangs there for as long as the player stays aboard.
        Event?.RoomNode = m_Node;
        if (playAnimation)
        {
            FlowUnlock(callback, lUseFollowCamera: true);
            return;
        }

        // Without the flow, the room is counted, unlocked and finished here. The callback comes
        // last, when the room is already open.
        Hub.IncrementTotalEventRooms();
        Unlock();
        PostUnlockActions();
        callback?.Invoke();
    }

    public void DeactivateEventRoom(Action? callback)
    {
        Lock();
        callback?.Invoke();
    }

    public void SetTimeText() => m_TimeLeftText.SetTime(Event?.TimeRemaining ?? TimeSpan.Zero);

    public void SetScoreText() => m_EventScoreText.Text = Event?.ScoreText ?? "";

    public void SetNameText() => m_EventNameText.Text = RoomName;

    public void WriteTexts()
    {
        SetNameText();
        SetTimeText();
        SetScoreText();
    }

    public override void PostUnlockActions()
    {
        base.PostUnlockActions();
        // If the room had focus before it was unlocked, no change of view will follow to bring the
        // pod forward, so it is done here.
        Move(m_FocusGainedTrigger, when: CurrentRoomState == eRoomState.Focused);
    }

    protected override void OnShipView(eRoomState previous)
    {
        base.OnShipView(previous);
        // Only leaving focus moves the pod back. Coming from the hidden view it sets no trigger.
        Move(m_FocusLostTrigger, when: previous == eRoomState.Focused);
    }

    protected override void OnFocusedView(eRoomState previous)
    {
        base.OnFocusedView(previous);
        Move(m_FocusGainedTrigger, when: previous != eRoomState.Focused);
    }

    protected override void OnHiddenView(eRoomState previous)
    {
        base.OnHiddenView(previous);
        Move(m_FocusLostTrigger, when: previous == eRoomState.Focused);
    }

    /// <summary>
    /// A disabled pod gets no more frames in which to end its tune, so it gives the music back
    /// here, without a fade.
    /// </summary>
    protected override void OnDisable() => PlayOwnTune(false, fade: 0f);

    protected override void OnFrame()
    {
        // Asked every frame, but PlayOwnTune starts a transition only when the answer changes.
        PlayOwnTune(CurrentRoomState == eRoomState.Focused && Hub.IsOnScreen, MusicFade);
        RoomCollider?.Centre = RoomCollider.Centre with { Z = CharacterParent.LocalPosition.Z };
        // The tune and the collider above are kept up even while the room is not online; locking
        // and signs are not.
        if (!RoomOnline)
        {
            return;
        }

        // A null event fails this pattern too, so a room whose event cannot be found is locked as
        // well.
        if (Event is not { EventComplete: false, EventInProgress: true })
        {
            Lock();
        }

        UpdateSigns();
    }

    /// <summary>The guest's tune takes turns with all other music: two at once are in no step with each other.</summary>
    private void PlayOwnTune(bool heard, float fade)
    {
        if (heard != m_IsHeard)
        {
            m_IsHeard = heard;
            m_Mixer?.FindSnapshot(heard ? "Guest" : "Main")?.TransitionTo(fade);
        }
    }

    private void UpdateSigns()
    {
        if (Event is not { } guest)
        {
            return;
        }

        // Minutes are cut to whole numbers: 10:59 and 10:01 left compare equal, so time alone
        // causes a rewrite only once a minute.
        var now = ((long)guest.TimeRemaining.TotalMinutes, guest.CurrentRewardTier, guest.UserData.PointsCollected);
        if (now != m_Written)
        {
            m_Written = now;
            WriteTexts();
        }
    }

    private void Move(string trigger, bool when)
    {
        if (when && m_EventRoomAnimator.SceneObject.ActiveInHierarchy)
        {
            m_EventRoomAnimator.SetTrigger(trigger);
        }
    }
}
