namespace Zimbler.Foundation;

/// <summary>The limits within which authors choose both ends of a range field.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class MinMaxRangeAttribute(float min, float max) : Attribute
{
    public readonly float minLimit = min;
    public readonly float maxLimit = max;
}
