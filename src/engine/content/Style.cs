using System.Text.Json;

namespace Engine;

/// <summary>The colours and measures that are named once, in <see cref="File"/>. Content may write such a name for any colour or number.</summary>
public static class Style
{
    public const string File = "ui/style.json";

    /// <summary>For code that colours something itself. An unknown name is logged and is magenta.</summary>
    public static Colour Colour(string name)
    {
        if (!TryGetColour(name, out Colour colour))
        {
            Logger.ErrorOnce($"[Style] There is no colour '{name}'.");
            return Engine.Colour.StandIn;
        }

        return colour;
    }

    /// <summary>Reads "#RRGGBB", "#RRGGBBAA", a name, or a name with another alpha, such as "ink#80".</summary>
    internal static bool TryGetColour(ReadOnlySpan<char> text, out Colour colour)
    {
        int mark = text.IndexOf('#');
        if (mark == 0)
        {
            return Engine.Colour.TryParse(text, out colour);
        }

        colour = default;
        if (Find(mark < 0 ? text : text[..mark]) is not { ValueKind: JsonValueKind.String } value)
        {
            return false;
        }

        string digits = value.GetString()!;
        return Engine.Colour.TryParse(mark < 0 ? digits : string.Concat(digits.AsSpan(0, 7), text[(mark + 1)..]), out colour);
    }

    internal static float Number(string name) =>
        Find(name) is { ValueKind: JsonValueKind.Number } value ? value.GetSingle() : throw new ContentException($"'{name}' is no number");

    private static JsonElement? Find(ReadOnlySpan<char> name) =>
        Content.Cache.Document(File) is { } names && names.TryGetProperty(name, out JsonElement value) ? value : null;
}
