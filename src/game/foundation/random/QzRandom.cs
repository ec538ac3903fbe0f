namespace Zimbler.Foundation;

/// <summary>Chance that repeats: the same grid cell and seed always give the same value.</summary>
public static class QzRandom
{
    public static float RandomRange(int x, int z, int seed, float min, float max) => (max - min) * Random(x, z, seed) + min;

    /// <summary>Very rarely answers <paramref name="max"/> itself.</summary>
    public static int RandomRange(int x, int z, int seed, int min, int max) => (int)(min + (max - min) * Random(x, z, seed));

    private static float Random(int x, int z, int seed) => MathF.Abs(Mix(x, Mix(x, seed, z), z) / 2147483648f);

    // The right shifts keep the sign. Generated rows depend on these exact values.
    private static int Mix(int a, int b, int c)
    {
        a = (a - b - c) ^ (c >> 13);
        b = (b - c - a) ^ (a << 8);
        c = (c - a - b) ^ (b >> 13);
        a = (a - b - c) ^ (c >> 12);
        b = (b - c - a) ^ (a << 16);
        c = (c - a - b) ^ (b >> 5);
        a = (a - b - c) ^ (c >> 3);
        b = (b - c - a) ^ (a << 10);
        return (c - a - b) ^ (b >> 15);
    }
}
