/*
 * Hands its condition, read when asked, to BranchUnit as the answer.
 */
namespace Engine.FlowUnits;

public sealed class If : BranchUnit
{
    public ValueInput<bool> Condition { get; } = new("Condition");

    protected override bool Answer => Condition.Value;
}
