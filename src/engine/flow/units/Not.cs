/*
 * Turns a flag round; with nothing connected, A is false, giving true.
 */
namespace Engine.FlowUnits;

public sealed class Not : ValueUnit<bool>
{
    public ValueInput<bool> A { get; } = new("A");

    protected override bool Read() => !A.Value;
}
