/*
 * Hides the outfit's object when the step is initialised, shows it when the step begins, and fills
 * its bar from the progress before the run to the present one. BeginState leaves out the base
 * call, so the panel's animation cannot end this step: its timer or a skip does.
 */
namespace Zimbler.Lifecycle;

/// <summary>Shows how far the run's score has brought the outfit towards its next level.</summary>
public sealed class OutfitSummaryState : LevelSummaryState
{
    private const string OUTFIT_ENTER_TRIGGER = "XP_Enter";
    private const string OUTFIT_PROGRESS_TRIGGER = "Outfit_Progress";
    private const float SecondsBeforeFilling = 1f;

    private UIOutfitSummaryPanel Page => (UIOutfitSummaryPanel)m_LevelSummaryUIPanel;

    public override void InitialiseState(LevelSummaryPanel summaryPanel, LevelSummaryUIPanel summaryUIPanel)
    {
        base.InitialiseState(summaryPanel, summaryUIPanel);
        Page.OutfitAnimator.SceneObject.SetActive(false);
    }

    public override void BeginState()
    {
        Page.OutfitAnimator.SceneObject.SetActive(true);
        Page.OutfitAnimator.SetTrigger(OUTFIT_ENTER_TRIGGER);
        Page.OutfitAnimator.SetTrigger(OUTFIT_PROGRESS_TRIGGER);

        // The outfit has had its experience since the finish.
        CharacterManager.CharacterData outfit = CharacterManager.Instance.CurrentCharacter;
        // With 1200 XP now and a run's score of 300, the bar starts from the completion at 900.
        int before = outfit.XP - PlayerController.Instance.ScoreManager.LevelScore;
        Page.OutfitLevelUpBar.Setup(outfit, outfit.GetLevelData(outfit.Level, before).Completion, SecondsBeforeFilling);
        Page.OutfitLevelUpBar.AddToBarXP(outfit.CurrentLevelProgress);
    }

    public override IEnumerator<Wait> StateUpdate() => EndAfter(Page.TotalStateTime);
}
