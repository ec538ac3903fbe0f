/*
 * Compares the progress saved for a checkpoint group with a threshold, where reaching it exactly
 * is enough. An id that finds no group counts as met.
 */
namespace Zimbler.Quests;

/// <summary>A thread of the story has got this far.</summary>
public sealed class FlowCheckpointAppearanceTrigger : QuestAppearanceTrigger
{
    private int m_CheckpointId = -1;
    private float m_CheckpointValueReached;

    public int CheckpointId => m_CheckpointId;

    public override eConditionType Condition => eConditionType.FlowCheckpoint;

    public override bool GetIfTriggered() =>
        CheckpointTable.Instance.GetCheckpointGroup(m_CheckpointId) is not { } group
        || GameProgress.GetCheckpoint(group.ID) >= m_CheckpointValueReached;
}
