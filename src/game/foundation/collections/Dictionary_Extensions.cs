using System.Globalization;

namespace Zimbler.Foundation;

/// <summary>Reads and writes of maps. Those that the standard library also offers are not extensions, to keep calls clear.</summary>
public static class Dictionary_Extensions
{
    public static void CreateNewOrUpdateExisting<TKey, TValue>(this IDictionary<TKey, TValue> map, TKey key, TValue value) =>
        map[key] = value;

    public static Dictionary<TKey, List<TValue>> ToDictionary<TKey, TValue>(IEnumerable<IGrouping<TKey, TValue>> groupings)
        where TKey : notnull => groupings.ToDictionary(group => group.Key, group => group.ToList());

    /// <summary>A typed value of a loosely typed map. Booleans and integers may be stored as text.</summary>
    public static T GetValueOrDefault<T>(IDictionary<string, object?> metaDataObj, string key, T defaultValue)
    {
        if (!metaDataObj.TryGetValue(key, out object? stored))
        {
            return defaultValue;
        }

        string? text = stored is string or bool or int or long ? Convert.ToString(stored, CultureInfo.InvariantCulture) : null;
        return defaultValue switch
        {
            bool when typeof(T).IsValueType => bool.TryParse(text, out bool flag) ? (T)(object)flag : defaultValue,
            int when typeof(T).IsValueType => int.TryParse(text, out int number) ? (T)(object)number : defaultValue,
            _ => stored == null ? default! : (T)stored,
        };
    }

    public static TValue GetValueOrDefault<TKey, TValue>(IDictionary<TKey, TValue> metaDataObj, TKey key, TValue defaultValue) =>
        metaDataObj.TryGetValue(key, out TValue? stored) ? stored : defaultValue;
}
