using static Zimbler.Hub.ShipHubController;

namespace Zimbler.Hub;

/// <summary>Somebody aboard: he stands on one of a room's five places, walks, shows feelings and talks.</summary>
public abstract partial class ShipCharacter : InRoomObject
{
    /// <summary>The animator's state in which every clip ends.</summary>
    public const string m_IdleState = "Idle_Start";

    private const string m_WalkingStopTrigger = "WalkingStop";
    private const string m_EnterTrigger = "Enter";
    private const string m_IdleStateInt = "IdleState";

    /// <summary>Time for the animator to leave its rest, before its return is looked for.</summary>
    private const float ShortestAnimation = 0.5f;

    [Authored] private ShipCharacters m_CharacterID;
    [Authored] private LocalisationEnum m_LocalisedNameEnum;
    [Authored] private Animator? m_Animator;

    private States m_CurrentState;
    private IdleStates m_CurrentIdleState;
    private string? m_LastTrigger;
    private Routine? m_IdleWait;
    private Action? m_OnIdle;

    /// <summary>Each is a trigger of the animator.</summary>
    public enum States
    {
        Idle, Walking, Talking, Turning, Ok, Angry, Confused, Cry, Happy, Agree, Love, Huh, Sad, VerySad, Shocked, Sick, Celebrate, Unsure, Blush, Greeting,
    }

    /// <summary>Moods, which last.</summary>
    public enum IdleStates { Default, Happy, Puzzled, Angry, Sad, Determined, Concerned }

    public ShipCharacters ID => m_CharacterID;

    public string CharacterName => Texts.Of(m_LocalisedNameEnum);

    public States CurrentState => m_CurrentState;

    public ShipRoomBase? CurrentRoom { get; private set; }

    public bool ShowInCinemaRoom { get; set; }

    private bool CanAnimate => m_Animator != null && SceneObject.ActiveInHierarchy;

    public void SetCurrentRoom(ShipRoomBase? room) => CurrentRoom = room;

    /// <summary>Calls back when he is at rest again.</summary>
    public virtual void SetCharacterState(States state, Action? callback)
    {
        if (state != m_CurrentState)
        {
            Trigger(state.ToString());
        }

        if (state != States.Idle && SceneObject.ActiveInHierarchy)
        {
            m_CurrentState = state;
            WaitForIdle(callback);
        }
        else
        {
            // Nobody would take a hidden figure back to Idle, and he would miss that feeling the next time.
            m_CurrentState = States.Idle;
            callback?.Invoke();
        }
    }

    public virtual void SetCharacterIdleState(IdleStates state)
    {
        if (CanAnimate && state != m_CurrentIdleState)
        {
            m_CurrentIdleState = state;
            m_Animator!.SetInteger(m_IdleStateInt, (int)state);
        }
    }

    public void TriggerUniqueAnimation(string trigger, Action? callback)
    {
        if (CanAnimate)
        {
            Trigger(trigger);
            WaitForIdle(callback);
        }
        else
        {
            callback?.Invoke();
        }
    }

    public void RefreshQuestState()
    {
        if (QuestManager.Instance != null && QuestManager.Instance.CharacterHasQuest(m_CharacterID) && CurrentRoom is not CostumeRoom { WardrobeIsOpen: true })
        {
            ShowNotification();
        }
        else
        {
            HideNotification();
        }
    }

    public virtual void ShowNotification() { }

    public virtual void HideNotification() { }

    protected override void OnStart()
    {
        CreateSpeech();
        RefreshQuestState();
    }

    // His animator forgets everything when it is switched off, and his routines end.
    protected override void OnDisable()
    {
        m_CurrentState = States.Idle;
        m_CurrentIdleState = IdleStates.Default;
        m_IsTalking = false;
        m_OnIdle = null;
    }

    /// <summary>Of two triggers in one frame the later counts. Else a walk or a speech could begin after its own end.</summary>
    private void Trigger(string trigger)
    {
        if (m_Animator == null)
        {
            return;
        }

        if (m_LastTrigger != null)
        {
            m_Animator.ResetTrigger(m_LastTrigger);
        }

        m_Animator.SetTrigger(m_LastTrigger = trigger);
    }

    /// <summary>Whoever waited for a clip that is cut short now waits for this one.</summary>
    private void WaitForIdle(Action? callback)
    {
        m_OnIdle += callback;
        m_IdleWait?.Stop();
        m_IdleWait = StartRoutine(WaitForIdleAnim());
    }

    private IEnumerator<Wait> WaitForIdleAnim()
    {
        yield return Wait.Seconds(ShortestAnimation);
        while (m_Animator != null && m_Animator.GetState().Name != m_IdleState)
        {
            yield return Wait.NextFrame;
        }

        (Action? waiting, m_OnIdle, m_IdleWait) = (m_OnIdle, null, null);
        SetCharacterState(States.Idle, waiting);
    }
}
