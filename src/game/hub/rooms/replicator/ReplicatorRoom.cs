/*
 * Chooses the machine that the room stands for and shows its colour and tokens on the animator and
 * the label. Initialize fills the list of machines and gives the gumball machine its click
 * handler. From then on OnFrame compares the current colour and token count with the pair last
 * shown, and redraws on a difference. A token switches the room to active, and only the closing of
 * the wheel makes it inactive again.
 */
using ReplicatorData = Zimbler.Data.GenericDataCache.ReplicatorData;

namespace Zimbler.Hub;

/// <summary>The room of the prize wheel. Its machine stands for the first colour that the player has a token of.</summary>
public sealed partial class ReplicatorRoom : OnlineShipRoom
{
    private const string m_ActiveTrigger = "Active";
    private const string m_InactiveTrigger = "Inactive";
    private const string m_PrizeTierInt = "PrizeTier";

    [Authored] private SceneObject m_StoryBean = null!;
    [Authored] private Animator m_ReplicatorAnimation = null!;
    [Authored] private Label? m_ReplicatorText;
    [Authored] private ReplicatorMachine m_ReplicatorMachine = null!;
    [Authored] private Transform m_ReplicatorMachineTransform = null!;

    /// <summary>
    /// A snapshot: when an event starts or ends, UpdateReplicatorDatas has to run again before the
    /// list shows it.
    /// </summary>
    private List<ReplicatorData> m_ReplicatorDatas = [];
    /// <summary>
    /// Holds the colour beside the count, because a change from one Silver token to one Gold token
    /// leaves the number the same.
    /// </summary>
    private (eReplicatorColour Colour, int Tokens) m_LastTokenCheck;

    public enum State { Inactive, Active }

    /// <summary>
    /// The numbers go to the animator, None as 0 up to Prism as 3. They are one ahead of
    /// eReplicatorColour, where Silver is 0, so a colour cannot be cast straight into this.
    /// </summary>
    public enum TokenStates { None, Silver, Gold, Prism }

    public static bool TutorialIsOver => GameController.Instance.CheckComplete(0, 0, 2);

    public State CurrentState { get; private set; }

    public Transform ReplicatorMachineTransform => m_ReplicatorMachineTransform;

    /// <summary>Without any token it is the finest machine.</summary>
    public ReplicatorData CurrentStandardReplicatorData
    {
        get
        {
            ReplicatorData fallback = default;
            foreach (ReplicatorData data in m_ReplicatorDatas)
            {
                // The order of the list decides between colours: the first machine with a token
                // wins, however many tokens the later ones have.
                if (RecordOf(data).Tokens > 0)
                {
                    return data;
                }

                // Prism replaces whatever was kept, while Gold is kept only if nothing was.
                // Silver, Gold, Prism without tokens gives Prism, and so does Prism before Gold.
                if (data.Type == eReplicatorColour.Prism || (data.Type == eReplicatorColour.Gold && !IsSet(fallback)))
                {
                    fallback = data;
                }
            }

            return fallback;
        }
    }

    public ReplicatorUserData CurrentStandardUserData => RecordOf(CurrentStandardReplicatorData);

    public static ReplicatorUserData ReplicatorUserData(string colour) => GameProgress.Instance.GetReplicatorUserData(colour);

    /// <summary>Answers whether there is a token of that colour.</summary>
    public bool CurrentStandardReplicatorType(out eReplicatorColour colour)
    {
        // Set even when the answer is false; it is then the colour of the fallback machine.
        colour = CurrentStandardReplicatorData.Type;
        return CurrentStandardUserData.Tokens > 0;
    }

    public override void Initialize(bool lShouldStartUnlocked)
    {
        base.Initialize(lShouldStartUnlocked);
        UpdateReplicatorDatas();
        m_ReplicatorMachine.SetData(this, ReplicatorMachineShipClick);
    }

    /// <summary>An event's wheel is there only while the event runs.</summary>
    public void UpdateReplicatorDatas() => m_ReplicatorDatas =
    [
        .. GenericDataManager.Instance.ReplicatorsData.Where(data =>
            data.RelatedEvent == EventID.None || EventManager.Find(data.RelatedEvent) is { EventInProgress: true, ShouldBeActive: true }),
    ];

    public void SetRoomToActive() => SetState(State.Active);

    public void ToggleStoryBean(bool shown) => m_StoryBean.SetActive(shown);

    protected override void OnStart() => UpdateReplicatorDisplay();

    protected override void OnFrame()
    {
        ReplicatorData shown = CurrentStandardReplicatorData;
        if ((shown.Type, RecordOf(shown).Tokens) != m_LastTokenCheck)
        {
            UpdateReplicatorDisplay();
        }
    }

    private static bool IsSet(ReplicatorData data) => data.ItemBucketToUse.Length > 0;

    /// <summary>
    /// The enum's name is the key of the save, so renaming a colour cuts it off from its saved
    /// tokens.
    /// </summary>
    private static ReplicatorUserData RecordOf(ReplicatorData data) => ReplicatorUserData(Enum.GetName(data.Type)!);

    private void SetState(State state)
    {
        // UpdateReplicatorDisplay asks for Active at each change of the tokens; without this test
        // the trigger would be set again each time.
        if (state != CurrentState)
        {
            CurrentState = state;
            m_ReplicatorAnimation.SetTrigger(state == State.Active ? m_ActiveTrigger : m_InactiveTrigger);
        }
    }

    // It never puts the machine out: the last token's wheel has to close first.
    private void UpdateReplicatorDisplay()
    {
        (eReplicatorColour colour, int tokens) = m_LastTokenCheck = (CurrentStandardReplicatorData.Type, CurrentStandardUserData.Tokens);
        m_ReplicatorText?.Text = tokens > 0 ? $"{tokens}" : "-";
        if (tokens > 0)
        {
            SetRoomToActive();
        }

        // Event and Preview machines borrow the look of Prism.
        m_ReplicatorAnimation.SetInteger(m_PrizeTierInt, (int)(colour switch
        {
            eReplicatorColour.Silver => TokenStates.Silver,
            eReplicatorColour.Gold => TokenStates.Gold,
            _ => TokenStates.Prism,
        }));
    }
}
