/*
 * Wraps a generator that Seed replaces whole, so the numbers start over from the new seed.
 */
namespace Engine;

/// <summary>The same seed gives the same numbers.</summary>
public sealed class SeededRandomSource(int seed) : IRandomSource
{
    private Random m_Generator = new(seed);

    public static SeededRandomSource Unpredictable() => new(Random.Shared.Next());

    public double Next() => m_Generator.NextDouble();

    public void Seed(int seed) => m_Generator = new Random(seed);
}
