using System.Diagnostics.CodeAnalysis;

namespace Zimbler.Foundation;

/// <summary>A look-up that also tests the type of what it finds.</summary>
public static class DictionaryUtils
{
    public static bool TryGetValue<T>(IReadOnlyDictionary<string, object?> dictionary, string key, [MaybeNullWhen(false)] out T value)
    {
        object? stored = dictionary.GetValueOrDefault(key);
        value = stored is T found ? found : default;
        return stored is T;
    }
}
