using System.Globalization;

namespace Zimbler.Level;

/// <summary>One word of a course as it is written: <c>name:argument,argument@x,y,z#label</c>, where every part may be missing.</summary>
internal sealed record Token(int Line, string Text)
{
    /// <summary>The word in the course that this one is part of, if it comes from a definition.</summary>
    public Token? Within { get; init; }

    public int Depth => Within == null ? 0 : Within.Depth + 1;

    /// <summary>How a message names it.</summary>
    public string Source => Within == null ? $"line {Line}, '{Text}'" : $"{Within.Source}, '{Text}'";

    public string Name => Cut(Call, ':').Head;

    public List<string> Arguments => Cut(Call, ':').Tail is { } all ? CourseText.Split(all, at => all[at] == ',') : [];

    public string? Label => Cut(Text, '#').Tail;

    public Vector3 Offset => Cut(Cut(Text, '#').Head, '@').Tail?.Split(',').Select(ToNumber).ToArray() switch
    {
        null => Vector3.Zero,
        [var x] => new(x, 0, 0),
        [var x, var y] => new(x, y, 0),
        [var x, var y, var z] => new(x, y, z),
        _ => throw new ContentException("an offset is @x, @x,y or @x,y,z"),
    };

    public bool IsNumber => TryNumber(Text, out _);

    private string Call => Cut(Cut(Text, '#').Head, '@').Head;

    public static float ToNumber(string text) => TryNumber(text, out float number) ? number : throw new ContentException($"'{text}' is no number");

    private static bool TryNumber(string text, out float number) =>
        float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out number) && float.IsFinite(number);

    // A mark at the start of an argument belongs to it: "opens:#gate" names a label and does not give one.
    private static (string Head, string? Tail) Cut(string text, char mark)
    {
        string head = CourseText.Split(text, at => text[at] == mark && (at == 0 || text[at - 1] is not (':' or ',' or '=')))[0];
        return (head, head.Length < text.Length ? text[(head.Length + 1)..] : null);
    }
}
