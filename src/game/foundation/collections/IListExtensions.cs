namespace Zimbler.Foundation;

/// <summary>Swapping and chunking.</summary>
public static class IListExtensions
{
    public static void Swap<T>(this IList<T> list, int firstIndex, int secondIndex)
    {
        if (firstIndex != secondIndex)
        {
            (list[firstIndex], list[secondIndex]) = (list[secondIndex], list[firstIndex]);
        }
    }

    /// <summary>The source in lazy pieces of the given size, which must be positive.</summary>
    public static IEnumerable<IEnumerable<T>> Chunk<T>(IEnumerable<T> source, int chunksize) => source.Chunk(chunksize);
}
