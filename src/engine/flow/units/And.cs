/*
 * True if both flags are; a false A leaves B unread.
 */
namespace Engine.FlowUnits;

public sealed class And : Comparison<bool>
{
    protected override bool Read() => A.Value && B.Value;
}
