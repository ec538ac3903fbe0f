namespace Zimbler.Foundation;

/// <summary>The decimal range within which authors choose a fixed-point field.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class FxMathRange(float min, float max) : Attribute
{
    public readonly float leftValue = min;
    public readonly float rightValue = max;
}
