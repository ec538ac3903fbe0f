/*
 * Mirrors the map into two public lists for storage and rebuilds it from them afterwards. The
 * lists don't follow later edits, so OnBeforeSerialize has to run after the last change, and
 * OnAfterDeserialize once both lists are filled.
 */
namespace Zimbler.Foundation;

/// <summary>A map that is stored as two parallel lists, for keys that are not texts. Nothing in the game uses it.</summary>
public class SerializableDictionary<TKey, TValue> : Dictionary<TKey, TValue> where TKey : notnull
{
    public List<TKey> keys = [];
    public List<TValue> values = [];

    public void OnBeforeSerialize()
    {
        Logger.Info($"SERIALIZE: About to serialize {GetHashCode()} with {Count} keys.");
        // Keys and Values enumerate in the same order, so index i in both lists belongs to one
        // entry.
        keys = [.. Keys];
        values = [.. Values];
        Logger.Info($"SERIALIZE: Finished serializing {GetHashCode()} with {Count} keys.");
    }

    public void OnAfterDeserialize()
    {
        Logger.Info($"SERIALIZE: About to deserialize {GetHashCode()} with {keys.Count} keys.");
        // Runs before the count check, so a mismatch leaves the map empty when it throws.
        Clear();
        if (keys.Count != values.Count)
        {
            throw new InvalidDataException($"there are {keys.Count} keys and {values.Count} values after deserialization. "
                + "Make sure that both key and value types are serializable.");
        }

        for (int i = 0; i < keys.Count; i++)
        {
            // A repeated or null key throws here, with the earlier pairs already added.
            Add(keys[i], values[i]);
        }

        Logger.Info($"SERIALIZE: Finished deserializing {GetHashCode()} with {Count} keys.");
    }
}
