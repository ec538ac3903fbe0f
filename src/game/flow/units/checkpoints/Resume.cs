namespace Zimbler.Flow.Units;

/// <summary>Ends this path, and lets a graph go on behind the last checkpoint that it has passed.</summary>
public sealed class Resume : ControlUnit
{
    public ValueInput<CheckpointGroup?> Group { get; } = new("Group");

    public ValueInput<FlowRunner?> Flow { get; } = new("Flow");

    protected override void Check() => Group.CheckListed();

    protected override void Run(GraphFlow flow) => Checkpoint.InvokeCheckpoint(Flow.Value, Group.Value);
}
