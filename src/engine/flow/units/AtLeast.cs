/*
 * True if A is B or more, so equal numbers pass.
 */
namespace Engine.FlowUnits;

public sealed class AtLeast : Comparison<float>
{
    protected override bool Read() => A.Value >= B.Value;
}
