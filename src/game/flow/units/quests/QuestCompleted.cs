/*
 * Asks the quest save file about the reward, so a quest that is complete but not yet collected
 * still answers no.
 */
namespace Zimbler.Flow.Units;

/// <summary>Whether a quest's reward has been collected.</summary>
public sealed class QuestCompleted() : ValueUnit<bool>("Completed")
{
    public ValueInput<QuestID?> Quest { get; } = new("Quest");

    /// <summary>
    /// A missing quest ID is reported and answers no, whereas IsQuestCollected answers yes to it.
    /// </summary>
    protected override bool Read() => this.Needs(Quest.Value, "Quest value is null.") is { } id && QuestSaveFile.Instance.HasQuestRewardBeenCollected(id.ID);
}
