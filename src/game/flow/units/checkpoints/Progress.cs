namespace Zimbler.Flow.Units;

/// <summary>The number that a checkpoint group has reached.</summary>
public sealed class Progress() : ValueUnit<float>("Number")
{
    public ValueInput<CheckpointGroup?> Group { get; } = new("Group");

    protected override void Check() => Group.CheckListed();

    protected override float Read() => GameProgress.GetCheckpoint(Group.Slot());
}
