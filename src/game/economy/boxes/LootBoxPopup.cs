namespace Zimbler.Economy;

/// <summary>A closed box that a gesture opens. It only shows its item: the caller gives it.</summary>
public sealed class LootBoxPopup : UIPanel
{
    private const float OpeningSeconds = 1f;

    /// <summary>The box holds its breath for this long before it bursts.</summary>
    private const float BurstSeconds = 0.25f;

    /// <summary>In the order of <see cref="eType"/>.</summary>
    [Authored] private BoxDefinition[] m_BoxData = [];
    [Authored] private BoxDefinition m_Safe;
    [Authored] private Animator m_Animator = null!;
    [Authored] private Label m_Hint = null!;
    [Authored] private UIAudioSource m_DropSound = null!;
    [Authored] private UIAudioSource m_BurstSound = null!;
    [Authored] private Confetti m_Confetti = null!;

    private StoreItem? m_StoreItem;
    private eType m_BoxType;
    private bool m_AsSafe;
    private Action? m_Callback;
    private Routine? m_OpenRoutine;

    public enum eType
    {
        Tier1,
        Tier2,
        Tier3,
    }

    public enum eState
    {
        Intro,
        WaitingForInput,
        Opening,
    }

    private BoxDefinition Box => m_AsSafe && m_BoxType == eType.Tier2 ? m_Safe : m_BoxData[(int)m_BoxType];

    private IEnumerable<BoxDefinition> AllBoxes => m_BoxData.Append(m_Safe);

    /// <param name="callback">Runs when the reward has been seen; never without an item.</param>
    /// <param name="asSafe">A box of the second tier is a safe with a keypad instead of a chest.</param>
    public void Initialize(StoreItem? item, eType type, Action? callback, bool asSafe = false)
    {
        m_StoreItem = item;
        m_BoxType = type;
        m_Callback = callback;
        m_AsSafe = asSafe;
        foreach (BoxDefinition box in AllBoxes)
        {
            box.GraphicsShown = box.Graphics == Box.Graphics;
            box.OpenerActive = false;
        }

        m_Hint.Text = Box.Opener?.Hint ?? "";
    }

    public void SetState(eState state)
    {
        BoxDefinition box = Box;
        box.OpenerActive = state == eState.WaitingForInput;
        if (state == eState.Intro)
        {
            m_DropSound.Play();
        }
    }

    public void Open()
    {
        if (m_OpenRoutine == null)
        {
            m_Animator.SetTrigger("Open");
            m_BurstSound.Play();
            m_OpenRoutine = StartRoutine(BurstAndClose());
        }
    }

    public override void OnPushedToStack() => m_OpenRoutine = null;

    protected override void OnCreate()
    {
        foreach (BoxDefinition box in AllBoxes)
        {
            box.Opener?.Initialize(Open);
        }
    }

    // A screen that covers the box ends the routine and resets the animator: the box drops in again, closed.
    protected override void OnDisable() => m_OpenRoutine = null;

    private IEnumerator<Wait> BurstAndClose()
    {
        yield return Wait.Seconds(BurstSeconds);
        m_Confetti.Burst();
        yield return Wait.Seconds(OpeningSeconds - BurstSeconds);
        if (PopSelf() && m_StoreItem != null)
        {
            UIManager.Instance.Push<RewardPopup>()?.InitialSetup(m_StoreItem, m_Callback);
        }
    }

    public struct BoxDefinition
    {
        public SceneObject? Graphics;
        public LootBoxOpener? Opener;

        public readonly bool GraphicsShown
        {
            get => Graphics != null && Graphics.ActiveSelf;
            set => Graphics?.SetActive(value);
        }

        public readonly bool OpenerActive
        {
            get => Opener != null && Opener.SceneObject.ActiveSelf;
            set => Opener?.SceneObject.SetActive(value);
        }
    }
}
