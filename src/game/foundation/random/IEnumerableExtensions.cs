namespace Zimbler.Foundation;

/// <summary>Picks an element by weight. Nothing in the game uses it.</summary>
public static class IEnumerableExtensions
{
    /// <summary>Draws its own random value; on a draw of 0 it answers the first element even if that weighs nothing.</summary>
    public static T? RandomElementByWeight<T>(this IEnumerable<T> sequence, Func<T, float> weightSelector)
    {
        float threshold = sequence.Aggregate(0f, (total, element) => total + weightSelector(element)) * Chance.Value;
        float sum = 0f;
        return sequence.FirstOrDefault(element => threshold <= (sum += weightSelector(element)));
    }
}
