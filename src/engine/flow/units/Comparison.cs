namespace Engine.FlowUnits;

/// <summary>A flag made from two values.</summary>
public abstract class Comparison<T> : ValueUnit<bool>
{
    public ValueInput<T> A { get; } = new("A");

    public ValueInput<T> B { get; } = new("B");
}
