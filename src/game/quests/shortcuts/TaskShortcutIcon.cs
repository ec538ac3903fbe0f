/*
 * Binds one icon of the strip to a task, or to a fixed action, and turns clicks into the right
 * response. A task's icon needs its manager and index from Initialise before SetData, which calls
 * the manager. State is worked out afresh from the animations, the collecting flag and Data at
 * each read, and Act chooses by it. A waiting reward starts CollectAnimationRoutine, which plays
 * the animation, hands over to the task and lets the strip close up.
 */
namespace Zimbler.Quests;

/// <summary>An icon of the ship's strip: a task, or a fixed button.</summary>
public sealed class TaskShortcutIcon : Component
{
    [Authored] private TaskIconAnimations m_Animations = null!;
    [Authored] private CanvasImage m_IconImage = null!;
    [Authored] private CanvasImage m_BackGround = null!;
    [Authored] private Sprite m_BackgroundEvent = null!;
    [Authored] private Sprite m_BackgroundNormal = null!;

    private ShipTaskIcons m_Manager = null!;
    private Action? m_OnClick;
    private int m_Idx;

    /// <summary>
    /// The switch is static and outlives any one icon, so a reset must turn it back on.
    /// </summary>
    static TaskShortcutIcon() => World.OnReset(() => AllowInput = true);

    public enum eState { Uninitialized, Entering, NewTask, InProgress, RewardAvailable, RewardCollected, Collecting }

    /// <summary>One switch for all icons.</summary>
    public static bool AllowInput { get; set; } = true;

    public TaskIconAnimations Animations => m_Animations;

    public TaskShortcutData? Data { get; private set; }

    /// <summary>From the click until the task's scene begins, which is a frame after the animation's end.</summary>
    public bool IsCollecting { get; private set; }

    /// <summary>
    /// The order decides: sliding on hides the rest, and collecting hides the data. A complete task
    /// thus reads Collecting while its animation runs, and another click starts no second routine.
    /// </summary>
    public eState State => m_Animations.SlidingOnIsPlaying ? eState.Entering : IsCollecting ? eState.Collecting : Data switch
    {
        null => eState.Uninitialized,
        { IsComplete: true } => Data.RewardCollected ? eState.RewardCollected : eState.RewardAvailable,
        _ => Data.IntroShown ? eState.InProgress : eState.NewTask,
    };

    public void Initialise(ShipTaskIcons strip, int index) => (m_Manager, m_Idx) = (strip, index);

    /// <summary>Makes it a fixed button.</summary>
    public void Initialise(Action click) => m_OnClick = click;

    public void UpdateIndex(int index) => m_Idx = index;

    public void SetData(TaskShortcutData data, bool resetAnimations)
    {
        Data = data;
        m_IconImage.Sprite = data.Icon;
        m_BackGround.Sprite = data.IsEventTask ? m_BackgroundEvent : m_BackgroundNormal;
        m_Animations.RewardAvailable(data is { IsComplete: true, RewardCollected: false });
        if (resetAnimations)
        {
            m_Animations.ResetAnimations();
        }

        // The icon moves first, so that UpdateIdx works on the new order.
        Transform.SiblingIndex = m_Manager.PlaceInFront(data);
        m_Manager.UpdateIdx();
    }

    [Callable]
    public void OnClick()
    {
        if (!AllowInput)
        {
            return;
        }

        // A fixed button never asks the manager, which it need not have.
        if (m_OnClick != null)
        {
            m_OnClick();
        }
        else if (Data != null && m_Manager.TakesClicks)
        {
            Act(Data);
        }
    }

    public IEnumerator<Wait> CollectAnimationRoutine(TaskShortcutData data)
    {
        IsCollecting = true;
        m_Animations.Collect();
        yield return Wait.Until(() => !m_Animations.CollectingIsPlaying);
        IsCollecting = false;
        data.OnCollect();
        // The index is read only now, so a change made by UpdateIndex during the animation counts.
        // Icon 2 passes 3, the neighbour after it.
        m_Manager.SlideLeft(m_Idx + 1);
    }

    /// <summary>
    /// A routine cut off halfway would not reach its own reset, and the icon would go on reading
    /// Collecting.
    /// </summary>
    protected override void OnDisable() => IsCollecting = false;

    private void Act(TaskShortcutData data)
    {
        if (!data.IsExtraTask)
        {
            m_Manager.DecreaseAmountReward();
        }

        if (State is eState.NewTask or eState.InProgress)
        {
            data.OnClick();
        }
        else if (State == eState.RewardAvailable)
        {
            StartRoutine(CollectAnimationRoutine(data));
        }
    }
}
