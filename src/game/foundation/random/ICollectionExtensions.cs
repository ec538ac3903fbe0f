using System.Collections;

namespace Zimbler.Foundation;

/// <summary>Picks an index by weight, from a random value that the caller brings. Nothing in the game uses it.</summary>
public static class ICollectionExtensions
{
    /// <summary>Never an index without weight; -1 when there is none, or for a value of 1.</summary>
    public static int RandomWeightedSelect<T>(this IReadOnlyList<T> items, float rand01, Func<T, float> weightFunc) =>
        Select([.. items.Select(weightFunc)], rand01);

    /// <summary>The same with a weight for each index.</summary>
    public static int RandomWeightedSelect(ICollection collection, float rand01, Func<int, float> weightFunc) =>
        Select([.. Enumerable.Range(0, collection.Count).Select(weightFunc)], rand01);

    private static int Select(float[] weights, float rand01)
    {
        float threshold = weights.Aggregate(0f, (total, weight) => total + weight) * rand01;
        float sum = 0f;
        return Array.FindIndex(weights, weight => (sum += weight) > threshold && weight > 0f);
    }
}
