/*
 * Scales the generator's draws to the span from min to max.
 */
namespace Zimbler.Foundation;

/// <summary>Ranges on a generator of one's own.</summary>
public static class Random_NextExt
{
    /// <summary>
    /// Equal ends answer min without a draw, as a remainder by 0 would throw.
    /// </summary>
    public static int NextInt(this Random random, int min, int max) => min == max ? min : min + random.Next() % (max - min);

    public static float NextFloat(this Random random, float min, float max) => (max - min) * (float)random.NextDouble() + min;

    public static double NextDouble(this Random random, double min, double max) => (max - min) * random.NextDouble() + min;
}
