/*
 * Wraps NextInt into 0 to count - 1, since it may be negative: -7 with a count of 3 gives 2.
 */
namespace Zimbler.Foundation;

/// <summary>Shuffling with an <see cref="IQzRandom"/>.</summary>
public static class QzRandomUtils
{
    public static void Shuffle<T>(this IQzRandom random, IList<T> items) =>
        Random_Shuffle.Shuffle(items, count => MathUtils.WrapInt(random.NextInt(), count));
}
