/*
 * Compares the group's stored number with the new one and writes only if the new one is higher,
 * then goes on. With 5 stored, 3 changes nothing and 7 is written.
 */
namespace Zimbler.Flow.Units;

/// <summary>Raises a group's progress to a number, without saving.</summary>
public sealed class SetMinProgress() : StepUnit("In", "Out")
{
    public ValueInput<CheckpointGroup?> Group { get; } = new("Group");

    public ValueInput<float> Number { get; } = new("Number");

    protected override void Check() => Group.CheckListed();

    protected override void Run(GraphFlow flow)
    {
        // Throws for a group without a valid slot, so the path stops before anything is written.
        int slot = Group.Slot();
        if (GameProgress.GetCheckpoint(slot) < Number.Value)
        {
            GameProgress.SetCheckpoint(slot, Number.Value);
        }

        flow.Invoke(Exit);
    }
}
