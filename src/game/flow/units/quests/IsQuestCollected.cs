namespace Zimbler.Flow.Units;

/// <summary>A quest that does not exist counts as collected.</summary>
public sealed class IsQuestCollected : BranchUnit
{
    public ValueInput<QuestID?> Quest { get; } = new("Quest");

    protected override bool Answer => Quest.Value is not { } id || QuestManager.Instance.GetQuest(id) is not { RewardCollected: false };
}
