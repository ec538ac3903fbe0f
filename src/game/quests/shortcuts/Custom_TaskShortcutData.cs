/*
 * Builds a task from actions and callbacks that its creator adds. A click plays the narrative
 * actions with the task's counts; collecting plays the collection actions and then marks the
 * reward as collected. That mark and the intro flag live only in this object, so a new instance
 * starts without them.
 */
namespace Zimbler.Quests;

/// <summary>A task that code puts together. Without a test it is complete from the start.</summary>
public sealed class Custom_TaskShortcutData : TaskShortcutData
{
    private readonly List<StoryQuestAction> m_NarrativeActions = [];
    private readonly List<StoryQuestAction> m_CollectionActions = [];
    private readonly ActionChain m_ActionChain = new();

    private Func<bool>? m_IsComplete;
    private Action? m_OnViewedForFirstTime;
    private Action? m_OnCollectReward;
    private bool m_RewardCollected;

    public Custom_TaskShortcutData(int priority, Sprite? icon, string identifier) => (Priority, Icon, Identifier) = (priority, icon, identifier);

    public Custom_TaskShortcutData(int priority, Sprite? icon, ShipHubController.ShipCharacters character, string text, string identifier)
        : this(priority, icon, identifier) => AddNarrativeAction(new StoryQuestCharacterDialogue(character, text));

    public bool HasReward { get; set; } = true;

    public override Sprite? Icon { get; }

    public override string Identifier { get; }

    public override bool IsComplete => m_IsComplete?.Invoke() ?? true;

    /// <summary>
    /// A task without a reward counts as collected from the start.
    /// </summary>
    public override bool RewardCollected => !HasReward || m_RewardCollected;

    public override bool IntroShown
    {
        get;
        set
        {
            // Only the step from false to true runs the callback, and during it the property still
            // reads false.
            if (value && !field)
            {
                m_OnViewedForFirstTime?.Invoke();
            }

            field = value;
        }
    }

    public void AddNarrativeAction(StoryQuestAction action) => m_NarrativeActions.Add(action);

    public void AddCollectionAction(StoryQuestAction action) => m_CollectionActions.Add(action);

    public void SetCheckIfComplete(Func<bool> isComplete) => m_IsComplete = isComplete;

    public void SetOnViewedForFirstTimeCallback(Action callback) => m_OnViewedForFirstTime = callback;

    public void SetOnCollectRewardCallback(Action callback) => m_OnCollectReward = callback;

    public override void DoClickActions(Action? callback) => m_ActionChain.Play(m_NarrativeActions, Counts, callback);

    /// <summary>
    /// The end steps run in order once the chain finishes: the caller's callback, the mark, the
    /// creator's callback, the refresh. The mark must precede the refresh, or the hub would still
    /// find the reward uncollected.
    /// </summary>
    public override void DoCollectActions(Action? callback) => m_ActionChain.Play(m_CollectionActions, null, () =>
    {
        callback?.Invoke();
        m_RewardCollected = true;
        m_OnCollectReward?.Invoke();
        Hub.ForceRefreshQuests();
    });
}
