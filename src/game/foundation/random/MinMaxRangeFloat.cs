namespace Zimbler.Foundation;

/// <summary>An authored range of numbers to draw from, both ends included. Nothing in the game uses it.</summary>
public sealed class MinMaxRangeFloat()
{
    public float rangeStart;
    public float rangeEnd;

    public MinMaxRangeFloat(float min, float max) : this() => (rangeStart, rangeEnd) = (min, max);

    public float GetRandomValue() => Chance.Range(rangeStart, rangeEnd);
}
