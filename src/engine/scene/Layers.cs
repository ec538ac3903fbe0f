/*
 * Maps layer names to numbers and back. The first look-up reads the map from the content and keeps
 * it; a world reset drops it, so the next look-up reads it again.
 */
using System.Text.Json;

namespace Engine;

/// <summary>The names of the 32 layers, from <c>layers.json</c> in the content.</summary>
public static class Layers
{
    public const int Count = 32;

    private static Dictionary<string, int>? s_Numbers;

    static Layers() => World.OnReset(() => s_Numbers = null);

    /// <summary>
    /// Without the file the map is empty, and it is kept like any other.
    /// </summary>
    private static Dictionary<string, int> Numbers => s_Numbers ??= Read(Content.LoadText("layers") ?? "{}");

    /// <summary>-1 for an unknown name.</summary>
    public static int Number(string name)
    {
        if (!TryGetNumber(name, out int number))
        {
            Logger.ErrorOnce($"[Layers] There is no layer '{name}'.");
            return -1;
        }

        return number;
    }

    public static bool TryGetNumber(string name, out int number) => Numbers.TryGetValue(name, out number);

    /// <summary>
    /// Searches the values, since the map is keyed by name; an unnamed number gives an empty
    /// string.
    /// </summary>
    public static string Name(int number) => Numbers.FirstOrDefault(layer => layer.Value == number).Key ?? "";

    private static Dictionary<string, int> Read(string text)
    {
        try
        {
            return JsonSerializer.Deserialize<Dictionary<string, int>>(text, new JsonSerializerOptions { ReadCommentHandling = JsonCommentHandling.Skip, AllowTrailingCommas = true }) ?? [];
        }
        catch (JsonException exception)
        {
            Content.Report("layers.json", JsonErrors.Describe(exception, text));
            // The empty map is kept too, so later look-ups do not parse the broken text again
            // before a reset.
            return [];
        }
    }
}
