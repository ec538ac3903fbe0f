namespace Engine;

/// <summary>Keeps the best results of a query in order in the caller's buffer.</summary>
internal static class Ranking
{
    /// <summary>Puts an item in its place among the first <paramref name="count"/>; a full buffer loses its last.</summary>
    public static int Insert<T>(Span<T> buffer, int count, T item, Func<T, T, bool> comesBefore)
    {
        int place = count;
        while (place > 0 && comesBefore(item, buffer[place - 1]))
        {
            place--;
        }

        if (place == buffer.Length)
        {
            return count;
        }

        count = Math.Min(count + 1, buffer.Length);
        buffer[place..(count - 1)].CopyTo(buffer[(place + 1)..]);
        buffer[place] = item;
        return count;
    }
}
