namespace Engine;

/// <summary>Random draws, all from the world's one source.</summary>
public static class Chance
{
    /// <summary>From 0 to 1, both ends possible.</summary>
    public static float Value => (float)World.Doors.Random.Next();

    public static void Seed(int seed) => World.Doors.Random.Seed(seed);

    /// <summary>Both ends are possible.</summary>
    public static float Range(float min, float max) => Maths.Lerp(min, max, Value);

    public static float Range(FloatRange range) => range.Lerp(Value);

    /// <summary>Never <paramref name="end"/>, unless the ends are equal.</summary>
    public static int Range(int start, int end)
    {
        long count = Math.Abs((long)end - start);
        long steps = Math.Min((long)(World.Doors.Random.Next() * count), count - 1);
        return (int)(start + steps * end.CompareTo(start));
    }

    /// <summary>A generator of the caller's own, whose draws do not disturb anybody else's.</summary>
    public static Random NewGenerator() => new(Range(0, int.MaxValue));
}
