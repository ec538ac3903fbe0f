namespace Zimbler.Flow.Units;

/// <summary>A quest that does not exist counts as complete.</summary>
public sealed class IsQuestComplete : BranchUnit
{
    public ValueInput<QuestID?> Quest { get; } = new("Quest");

    protected override bool Answer => Quest.Value is not { } id || QuestManager.Instance.GetQuest(id) is not { IsComplete: false };
}
