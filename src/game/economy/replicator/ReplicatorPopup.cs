/*
 * Runs the screen around a PrizeWheel: choosing the machine, bringing the wheel in, and leaving.
 * InitialSetup follows the push, selects the machine and has SetupWheel build its wheel, which
 * stays hidden until BringWheelIn shows it. OnFrame then moves m_State from Opening through Intro
 * to Waiting, and StartSpinCallback sets Spinning, which lasts until the screen is pushed again.
 * The current machine, its user record and its wheel all hang on m_ReplicatorDataIndex, so a
 * change of index needs a new SetupWheel.
 */
using ReplicatorData = Zimbler.Data.GenericDataCache.ReplicatorData;

namespace Zimbler.Economy;

/// <summary>The prize wheel's screen. The prize is given and saved when the spin starts; the wheel is only the show.</summary>
public sealed partial class ReplicatorPopup : UIPanel
{
    [Authored] private Transform m_PrizeWheelParent = null!;
    [Authored] private Label m_TitleText = null!;
    [Authored] private CanvasImage m_WheelIcon = null!;
    [Authored] private Sprite? m_BackupWheelIconSprite;
    [Authored] private SceneObject m_CloseButtonObject = null!;
    [Authored] private SceneObjectGroup m_SwapWheelArrowsObject = null!;
    [Authored] private float m_WheelWait;
    [Authored] private SceneObject m_SpinButton = null!;
    [Authored] private Label m_SpinText = null!;
    [Authored] private Label m_HintText = null!;
    [Authored] private ReplicatorPopupSounds m_Sounds = null!;
    [Authored] private Animator m_Animator = null!;

    private PrizeWheel? m_PrizeWheel;
    private eState m_State;
    private Action? m_Callback;
    private bool saveBeforeSpin = true;
    private bool saveAfterSpin = true;
    private ReplicatorData m_ReplicatorDataBackup;
    private List<ReplicatorData> m_ReplicatorDatas = [];
    /// <summary>
    /// -1 when the machine isn't among the choices; ReplicatorData then falls back to the backup.
    /// </summary>
    private int m_ReplicatorDataIndex = -1;
    private bool m_RewardPrize;
    private bool m_IsReRoll;
    private Sprite? m_ReplacementSprite;

    public enum eState
    {
        Opening,
        Intro,
        Waiting,
        Spinning,
    }

    public ReplicatorData ReplicatorData => m_ReplicatorDataIndex < 0 ? m_ReplicatorDataBackup : m_ReplicatorDatas[m_ReplicatorDataIndex];

    private static ReplicatorItemsManager Prizes => ReplicatorItemsManager.Instance;

    /// <summary>
    /// Looked up by type alone, so two machines of one type with different buckets share their
    /// tokens.
    /// </summary>
    private ReplicatorUserData Record => GameProgress.Instance.GetReplicatorUserData($"{ReplicatorData.Type}");

    /// <summary>
    /// The wheel can be dragged and spun during the intro already.
    /// </summary>
    private bool IsIdle => m_State is eState.Intro or eState.Waiting;

    /// <param name="prize">Without one the machine's next.</param>
    /// <param name="choices">The machines that the arrows leaf through.</param>
    /// <param name="shouldLaunch">The player has to spin: there is no other way out.</param>
    /// <param name="rewardPrize">Off when the caller has given the prize already.</param>
    /// <param name="callback">Runs once, when the player leaves or closes the result.</param>
    public void InitialSetup(
        StoreItem? prize, ReplicatorData data, List<ReplicatorData>? choices, bool isFTUX, bool shouldLaunch, bool rewardPrize,
        Sprite? replacementSprite, Action? callback, bool saveBeforeSpin = true, bool saveAfterSpin = true)
    {
        // Read here and again by the wheel's own setup, so the flag must stay up until SetupWheel
        // has run.
        m_IsReRoll = Prizes.WatchAdForReRollSpin;
        (m_ReplacementSprite, m_Callback) = (replacementSprite, callback);
        (this.saveBeforeSpin, this.saveAfterSpin) = (saveBeforeSpin, saveAfterSpin);
        (m_ReplicatorDataBackup, m_ReplicatorDatas) = (data, choices ?? []);
        // Must come before SetupWheel, which reads the machine through this index. Type and bucket
        // both have to match.
        m_ReplicatorDataIndex = m_ReplicatorDatas.FindIndex(choice => (choice.Type, choice.ItemBucketToUse) == (data.Type, data.ItemBucketToUse));
        Prizes.LastListReplicatorData = choices;

        SetupWheel(prize, isFTUX, rewardPrize);
        m_PrizeWheel?.SceneObject.SetActive(false);
        // Leaving and leafing go together: a re-spin, a first-time wheel, a forced launch or a
        // machine outside the choices hides both.
        ShowWaysOut(!m_IsReRoll && !isFTUX && !shouldLaunch && m_ReplicatorDataIndex >= 0);
    }

    public override void OnPushedToStack()
    {
        (m_State, m_ShownBuyNow, m_IsReRoll) = (eState.Opening, false, false);
        m_SpinButton.SetActive(true);
        LetGo();
    }

    public override void OnShow()
    {
        SetTitleTier();
        if (m_State == eState.Spinning)
        {
            // Sent again because the animator loses its triggers while the screen is hidden.
            m_Animator.SetTrigger("HandOff");
        }
        else if (m_State == eState.Opening)
        {
            StartRoutine(BringWheelIn());
        }
    }

    public override void OnGainedFocus()
    {
        // The count may have changed while another panel was on top.
        ShowTokens();
        if (m_State == eState.Waiting)
        {
            m_Sounds.PlaySound(ReplicatorPopupSounds.eSounds.TimeToSpinLoop);
        }
    }

    public override void OnLostFocus() => m_Sounds.ChokeTimeToSpin();

    public override void OnHide() => m_Sounds.ChokeTimeToSpin();

    public override void OnPoppedFromStack()
    {
        m_Sounds.ChokeTimeToSpin();
        m_ReplacementSprite = null;
        // Only the screen that took the free spin lowers the flag; any other leaves it for its
        // owner.
        if (m_IsReRoll)
        {
            Prizes.WatchAdForReRollSpin = false;
        }
    }

    [Callable]
    public void ButtonEvent_DismissPopup() => PopThen(m_Callback);

    [Callable]
    public void ButtonEvent_LeftArrow() => Leaf(1);

    [Callable]
    public void ButtonEvent_RightButton() => Leaf(-1);

    [Callable]
    public void ButtonEvent_WhatsInside()
    {
        // A flick may have a spin waiting for its ignition delay; opening the list calls it off.
        StopRoutine(m_IgnitionRoutine);
        UIManager.Instance.Push<ReplicatorRewardsPopup>()?.InitialSetup([.. m_ReplicatorDatas], m_ReplicatorDataIndex);
    }

    /// <summary>Brings in a wheel with the machine's next prize.</summary>
    [Callable]
    public void Event_OpenWheel()
    {
        LetGo();
        SetupWheel(null, isFTUX: false, rewardPrize: true);
        SetTitleTier();
        // Has to follow LetGo, which sets the momentum to 0.
        m_CurrentDragMomentum = m_InitialMomentum;
    }

    protected override void OnFrame()
    {
        if (m_PrizeWheel == null)
        {
            return;
        }

        // The two steps below can both happen in one frame, if the intro is over by the time the
        // opening ends.
        if (m_State == eState.Opening && m_PrizeWheel.SceneObject.ActiveSelf && m_Animator.GetState().Name != "ReplicatorOpening")
        {
            m_State = eState.Intro;
        }

        if (m_State == eState.Intro && m_PrizeWheel.IntroFinished)
        {
            m_State = eState.Waiting;
            // Without focus the sound is left to OnGainedFocus, which starts it when the player
            // returns.
            if (Focued)
            {
                m_Sounds.PlaySound(ReplicatorPopupSounds.eSounds.TimeToSpinLoop);
            }
        }

        if (IsIdle && !m_Dragging)
        {
            Coast(m_PrizeWheel);
        }
    }

    private IEnumerator<Wait> BringWheelIn()
    {
        yield return Wait.Seconds(m_WheelWait);
        m_PrizeWheel?.SceneObject.SetActive(true);
        m_CurrentDragMomentum = m_InitialMomentum;
    }

    private void Leaf(int step)
    {
        int count = m_ReplicatorDatas.Count;
        if (count > 0 && m_State != eState.Spinning)
        {
            // Adding count keeps the remainder from going below 0: with 3 machines, a step of -1
            // from 0 gives 2.
            m_ReplicatorDataIndex = (m_ReplicatorDataIndex + step + count) % count;
            Event_OpenWheel();
        }
    }

    private void SetupWheel(StoreItem? prize, bool isFTUX, bool rewardPrize)
    {
        // Nobody else can have given a prize that the wheel finds itself.
        m_RewardPrize = rewardPrize || prize == null;
        // Remembered for ReSpinPause, which opens the same machine again after an advert.
        Prizes.LastReplicatorData = ReplicatorData;

        Generic.DestroyChildren(m_PrizeWheelParent);
        // A machine without a wheel template leaves this null; OnFrame then does nothing and
        // RewardPrize refuses to spin.
        m_PrizeWheel = ReplicatorData.PrizeWheel?.Template?.Copy(m_PrizeWheelParent).GetComponent<PrizeWheel>();
        m_PrizeWheel?.InitialSetup(prize, ReplicatorData, Record.Tokens, isFTUX, ButtonEvent_DismissPopup, saveAfterSpin);
        ShowTokens();
    }

    private void SetTitleTier()
    {
        // A related event that is found lends its name and portrait; otherwise the type gives the
        // title, and the backup sprite the icon. A replacement sprite goes before both.
        EventBase? guest = EventManager.Find(ReplicatorData.RelatedEvent);
        m_TitleText.Text = guest?.EventName ?? Texts.Of(ReplicatorData.Type switch
        {
            ReplicatorRoom.eReplicatorColour.Silver => LocalisationEnum.Silver,
            ReplicatorRoom.eReplicatorColour.Gold => LocalisationEnum.Gold,
            ReplicatorRoom.eReplicatorColour.Prism => LocalisationEnum.Prism,
            _ => LocalisationEnum.Wheel_Preview,
        });
        m_WheelIcon.Sprite = m_ReplacementSprite ?? guest?.EventCharacterPortrait ?? m_BackupWheelIconSprite;
        m_Animator.SetInteger("Tier", (int)ReplicatorData.Type);
        m_Animator.SetTrigger("WheelIconPulse");
    }

    private void ShowTokens()
    {
        m_PrizeWheel?.UpdateTokenText(Record.Tokens);
        // The count on the wheel follows at once, but the texts wait: spending the last token must
        // not ask for another in the middle of the spin.
        if (m_State != eState.Spinning)
        {
            m_SpinText.Text = Texts.Of(CanSpin ? LocalisationEnum.Wheel_Spin : LocalisationEnum.Wheel_GetToken);
            m_HintText.Text = Texts.Of(m_IsReRoll ? LocalisationEnum.Wheel_HintFree : CanSpin ? LocalisationEnum.Wheel_Hint : LocalisationEnum.Wheel_HintNoToken);
        }
    }

    private void ShowWaysOut(bool shown)
    {
        m_CloseButtonObject.SetActive(shown);
        m_SwapWheelArrowsObject.SetActive(shown);
    }
}
