/*
 * Looks a key up, converts what is stored and reports presence, not fitness, through one shared
 * Read. A missing key gives the type's default and, if required, an error in the log.
 */
namespace Zimbler.Foundation;

/// <summary>Typed reads from a parsed JSON object. Each answers whether the key was there. Nothing in the game uses it.</summary>
public static class JSONDictHelper
{
    private const string Missing = "Expected dictionary to have key: ";

    /// <summary>
    /// A stored value that is not a string gives null, yet the answer is still true.
    /// </summary>
    public static bool TryGet(IDictionary<string, object?> map, string key, out string? value, bool required) =>
        Read(map, key, out value, required ? Missing : null, stored => stored as string);

    public static bool TryGet(IDictionary<string, object?> map, string key, out float value, bool required) =>
        Read(map, key, out value, required ? Missing : null, stored => GetAsFloat(stored, 0f));

    /// <summary>
    /// Goes through float and drops the fraction: 2.9 becomes 2.
    /// </summary>
    public static bool TryGet(IDictionary<string, object?> map, string key, out int value, bool required) =>
        Read(map, key, out value, required ? Missing : null, stored => (int)GetAsFloat(stored, 0f));

    /// <summary>
    /// Parses the value's text, so both a boxed true and "true" work, while null becomes empty text
    /// and throws.
    /// </summary>
    public static bool TryGet(IDictionary<string, object?> map, string key, out bool value, bool required) =>
        Read(map, key, out value, required ? " " + Missing : null, stored => bool.Parse($"{stored}"));

    /// <summary>
    /// The last arm unboxes, so only a boxed long passes; a boxed int or a string throws.
    /// </summary>
    public static float GetAsFloat(object? value, float defaultValue) => value switch
    {
        null => defaultValue,
        double number => (float)number,
        _ => (long)value,
    };

    /// <summary>
    /// A null error marks the key as optional. The conversion runs only for a present key, even one
    /// that holds null.
    /// </summary>
    private static bool Read<T>(IDictionary<string, object?> map, string key, out T? value, string? error, Func<object?, T> convert)
    {
        bool present = map.TryGetValue(key, out object? stored);
        value = present ? convert(stored) : default;
        if (!present && error != null)
        {
            Logger.Error(error + key);
        }

        return present;
    }
}
