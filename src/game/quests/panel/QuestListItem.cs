/*
 * Shows one mission in a row of the list and passes its clicks to the panel. The panel calls
 * Initialize at each refresh, so one row stands for different missions over time, and its buttons
 * act on the mission and slot stored last. Skipping goes through a purchase and then joins the
 * same collection path as a finished mission.
 */
namespace Zimbler.Quests;

/// <summary>One mission in the quest list, with its prize. A click on it offers to skip it, or collects.</summary>
public sealed class QuestListItem : Component
{
    [Authored] private Colour m_NormalColour;
    [Authored] private Colour m_BonusMissionColour;
    [Authored] private Colour m_CompleteColour;
    [Authored] private Label m_Text = null!;
    [Authored] private Label m_PrizeText = null!;
    [Authored] private Label m_CompleteForText = null!;
    [Authored] private Animator m_Animator = null!;
    [Authored] private CanvasImage m_ProgressBar = null!;
    [Authored] private StorePicture m_PrizeIconParent = null!;
    [Authored] private StoreTemplateField m_SkipQuest2DTemplate = null!;

    private LevelSelectQuestsUI m_QuestUI = null!;
    private Quest? m_Quest;
    private int m_SlotIdx;
    private bool m_IsBonusQuest;

    public bool IsQuestComplete => m_Quest is { IsComplete: true };

    public bool IsMovingOnUp => m_Animator.GetState().Name == "QuestListEntry_MoveUp";

    public void Initialize(Quest quest, LevelSelectQuestsUI panel, int slot, bool bonus)
    {
        m_Quest = quest;
        m_QuestUI = panel;
        m_SlotIdx = slot;
        m_IsBonusQuest = bonus;
        // Complete wins over bonus, and bonus over normal. The colour is set before the text,
        // because the description is built with it.
        m_Text.Colour = quest.IsComplete ? m_CompleteColour : bonus ? m_BonusMissionColour : m_NormalColour;
        m_Text.Text = quest.TranslatedDescriptionWithTagsAndRestrictions(m_Text.Colour);
        m_ProgressBar.Fill = quest.FractionComplete;
        m_CompleteForText.Text = Texts.Of(quest.IsComplete ? LocalisationEnum.QuestComplete : LocalisationEnum.QuestCompleteFor);
        m_PrizeText.Text = quest.CompletionReward?.ItemScreenNameWithAmount ?? "";
        m_PrizeIconParent.Show(quest.CompletionReward?.Get2DTemplate);
        // A row that has played its move up stands away from its slot, so it is reset once it
        // holds its new mission.
        if (IsMovingOnUp)
        {
            m_Animator.SetTrigger("QuestMoveUpReset");
        }

        ShowState();
    }

    public void DoMoveUp()
    {
        // A reset that is still pending would otherwise undo the move.
        m_Animator.ResetTrigger("QuestMoveUpReset");
        m_Animator.SetTrigger("QuestMoveUp");
    }

    [Callable]
    public void OnCollectButtonPressed() => m_QuestUI.OnCollectButtonPressed(m_Quest!, m_SlotIdx);

    [Callable]
    public void OnSkipButtonPressed()
    {
        // A complete mission has nothing left to skip, so the press collects it.
        if (m_Quest is not { IsComplete: false } quest)
        {
            OnCollectButtonPressed();
            return;
        }

        // The slot and quest are held in locals because a refresh may refill this row before the
        // purchase succeeds; Paid must act on the mission that was offered.
        int slot = m_SlotIdx;
        new StoreItem("SkipQuest", LocalisationEnum.Skip, m_SkipQuest2DTemplate, null, consumable: true, [new BlueCoinCostItem(QuestDataManager.Instance.MissionSkipGemCost)], [])
            .PurchaseWithConfirmationAndTopup(Paid, failure: null, location: "");

        // Inside the purchase, so that price, skip and prize are one save.
        void Paid(StoreItem _)
        {
            QuestManager.Instance.SkipQuest(quest);
            m_QuestUI.OnCollectButtonPressed(quest, slot);
        }
    }

    /// <summary>
    /// May run before the first Initialize; without a quest IsQuestComplete is false.
    /// </summary>
    protected override void OnEnable() => ShowState();

    private void ShowState()
    {
        m_Animator.SetBool("QuestComplete", IsQuestComplete);
        m_Animator.SetBool("BonusMission", m_IsBonusQuest);
    }
}
