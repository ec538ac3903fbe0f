/*
 * Walks from the last index down and swaps each item with one at or below it, so an item may stay
 * in place.
 */
namespace Zimbler.Foundation;

/// <summary>Shuffles lists and arrays in place.</summary>
public static class Random_Shuffle
{
    public static void Shuffle<T>(IList<T> items) => Shuffle(items, count => Chance.Range(0, count));

    public static void Shuffle<T>(Random random, IList<T> items) => Shuffle(items, count => random.Next() % count);

    /// <summary>
    /// pickBelow gets a count and must answer 0 to count - 1: for three items it is asked with 3,
    /// then 2.
    /// </summary>
    internal static void Shuffle<T>(IList<T> items, Func<int, int> pickBelow)
    {
        for (int i = items.Count - 1; i > 0; i--)
        {
            items.Swap(pickBelow(i + 1), i);
        }
    }
}
