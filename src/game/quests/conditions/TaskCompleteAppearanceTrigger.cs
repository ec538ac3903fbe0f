/*
 * Asks the quest save file about the other quest by its identifier; a missing reference is passed
 * on as an empty text.
 */
namespace Zimbler.Quests;

/// <summary>The reward of another quest has been collected.</summary>
public sealed class TaskCompleteAppearanceTrigger : QuestAppearanceTrigger
{
    [NotNull, Validate] private QuestIDField? m_QuestID;

    public QuestIDField? QuestID => m_QuestID;

    public override eConditionType Condition => eConditionType.TaskComplete;

    public override bool GetIfTriggered() => QuestSaveFile.Instance.HasQuestRewardBeenCollected(m_QuestID?.Guid ?? "");
}
