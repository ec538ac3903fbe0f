namespace Zimbler.Presentation;

/// <summary>A key of an <see cref="IntegerAnimCurve"/>; keys are ordered by time alone.</summary>
public readonly record struct IntegerKeyframe(int Time, int Value) : IComparable<IntegerKeyframe>
{
    public int CompareTo(IntegerKeyframe other) => Time.CompareTo(other.Time);
}
