namespace Zimbler.Flow.Units;

/// <summary>Stores how far a graph has come, and saves. After a restart, the graph goes on at its "Resume".</summary>
public sealed class Checkpoint : ControlUnit
{
    public ControlOutput Resume { get; } = new("Resume", ControlOutput.Role.Alternative);

    public ControlOutput Pass { get; } = new("Pass");

    public ValueInput<CheckpointGroup?> Group { get; } = new("Group");

    public ValueInput<float> Number { get; } = new("Number");

    public ValueInput<bool> IgnoreSave { get; } = new("IgnoreSave");

    public override bool IsControlRoot => true;

    /// <summary>Goes on at the group's checkpoint with the highest number that has been reached; of two alike, at the first.</summary>
    public static void InvokeCheckpoint(FlowRunner? runner, CheckpointGroup? group)
    {
        string? obstacle = runner == null ? "as flow machine is null" : group == null ? "for null group name" : group.ID < 0 ? "for group with invalid id" : null;
        if (obstacle != null)
        {
            Logger.Warning($"Checkpoint: Cannot invoke checkpoint {obstacle}.");
            return;
        }

        float progress = GameProgress.GetCheckpoint(group!.ID);
        if (runner!.GetUnits<Checkpoint>().Where(unit => unit.Group.Value == group && unit.Number.Value <= progress).MaxBy(unit => unit.Number.Value)
            is { } chosen)
        {
            new GraphFlow().Invoke(chosen.Resume);
        }
        else
        {
            Logger.Error($"Checkpoint: Could not find starting checkpoint for group: {group.Name}, at number: {progress}.");
        }
    }

    protected override void Check() => Group.CheckListed();

    protected override void Run(GraphFlow flow)
    {
        GameProgress.SetCheckpoint(Group.Slot(), Number.Value);
        if (IgnoreSave.Value)
        {
            flow.Invoke(Pass);
        }
        else
        {
            KestraneSaveFile.Instance.Save(false, _ => new GraphFlow().Invoke(Pass));
        }
    }
}
