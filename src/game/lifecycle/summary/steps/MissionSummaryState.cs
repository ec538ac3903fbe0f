namespace Zimbler.Lifecycle;

/// <summary>Pays and shows the star of one mission that is met. Any other waits for the level's next summary.</summary>
public sealed class MissionSummaryState : LevelSummaryState
{
    private bool _showDescription;

    public override void BeginState()
    {
        Quest? mission = QuestManager.Instance.GetAllQuestsForLevel(GeneratedTrackManager.Instance.CurrentLevelField)
            .FirstOrDefault(quest => quest.IsComplete && !quest.RewardCollected);
        _showDescription = mission != null;
        if (mission != null)
        {
            QuestSaveFile.Instance.CollectQuestStars(mission);
            KestraneSaveFile.Instance.Save(false);
        }

        ((UIMissionSummaryPanel)m_LevelSummaryUIPanel).SetupDescription(mission?.TranslatedSimpleDescriptionWithTagsAndRestrictions(Colour.White) ?? "");
        base.BeginState();
    }

    public override IEnumerator<Wait> StateUpdate() => EndAfter(_showDescription ? UIMissionSummaryPanel.TotalAnimationTime : 0f);
}
