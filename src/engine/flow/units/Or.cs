/*
 * True if either flag is; a true A leaves B unread.
 */
namespace Engine.FlowUnits;

public sealed class Or : Comparison<bool>
{
    protected override bool Read() => A.Value || B.Value;
}
