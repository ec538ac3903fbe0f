namespace Zimbler.Data;

/// <summary>The saved records mirror the galaxy by index, and grow when the galaxy has grown.</summary>
internal static class RecordLists
{
    /// <summary>The record at an index; one past the end adds a blank one, any other index outside gives null.</summary>
    public static T? AtOrNext<T>(List<T> records, int index)
        where T : class, new() => index <= records.Count ? Reach(records, index) : null;

    /// <summary>The record at an index, after adding as many blank ones as that takes; null for a negative index.</summary>
    public static T? Reach<T>(List<T> records, int index)
        where T : class, new()
    {
        while (records.Count <= index)
        {
            records.Add(new T());
        }
        return index < 0 ? null : records[index];
    }

    /// <summary>A blank record that is not saved, for a node that has no place in an initialised galaxy.</summary>
    public static T Detached<T>()
        where T : new()
    {
        Logger.ErrorOnce($"[LevelManager] A {typeof(T).Name} was asked of a node outside the initialised galaxy.");
        return new T();
    }
}
