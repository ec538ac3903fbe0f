namespace Zimbler.Foundation;

/// <summary>An authored range of integers to draw from. Nothing in the game uses it.</summary>
public sealed class MinMaxRangeInt()
{
    public int rangeStart;
    public int rangeEnd;

    public MinMaxRangeInt(int min, int max) : this() => (rangeStart, rangeEnd) = (min, max);

    /// <summary>The end is never drawn.</summary>
    public int GetRandomValue() => Chance.Range(rangeStart, rangeEnd);
}
