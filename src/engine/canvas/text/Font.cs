using System.Buffers.Binary;

namespace Engine;

/// <summary>The one font: its file, and the widths of its letters. Layout and window take both from here, so they agree.</summary>
public static class Font
{
    /// <summary>In ems, like all measures of the font.</summary>
    public const float CapHeight = 0.714f;

    public const float LineHeight = 1.2f;

    /// <summary>Shown in place of a character that is not among <see cref="Characters"/>.</summary>
    public const char StandIn = '?';

    private static readonly byte[] s_File = ReadFile();
    private static readonly int[] s_Characters = [.. Enumerable.Range(' ', 95), .. Enumerable.Range(160, 96), .. "–—‘’“”…€"];
    private static readonly Dictionary<char, float> s_Advances = s_Characters.ToDictionary(code => (char)code, ReadAdvance);

    /// <summary>A TrueType file.</summary>
    public static ReadOnlySpan<byte> File => s_File;

    public static ReadOnlySpan<int> Characters => s_Characters;

    public static bool Has(char character) => s_Advances.ContainsKey(character);

    public static float Advance(char character) => s_Advances.TryGetValue(character, out float advance) ? advance : s_Advances[StandIn];

    private static byte[] ReadFile()
    {
        using Stream stream = typeof(Font).Assembly.GetManifestResourceStream("font.ttf")!;
        byte[] file = new byte[stream.Length];
        stream.ReadExactly(file);
        return file;
    }

    private static float ReadAdvance(int character)
    {
        int unitsPerEm = Short(Table("head"u8) + 18);
        int lastWithWidth = Short(Table("hhea"u8) + 34) - 1;
        return (float)Short(Table("hmtx"u8) + (4 * Math.Min(GlyphOf(character), lastWithWidth))) / unitsPerEm;
    }

    // The character map of format 4 is four parallel lists that describe runs of characters.
    private static int GlyphOf(int character)
    {
        int maps = Table("cmap"u8);
        int map = Enumerable.Range(0, Short(maps + 2)).Select(i => maps + Long(maps + 8 + (8 * i))).First(at => Short(at) == 4);
        int listLength = Short(map + 6);
        int end = map + 14;
        while (Short(end) < character)
        {
            end += 2;
        }

        int start = end + listLength + 2, shift = start + listLength, detour = shift + listLength;
        int glyph = Short(detour) == 0 ? character : Short(detour + Short(detour) + (2 * (character - Short(start))));
        return (glyph + Short(shift)) & 0xFFFF;
    }

    private static int Table(ReadOnlySpan<byte> tag) => Long(s_File.AsSpan(0, 12 + (16 * Short(4))).IndexOf(tag) + 8);

    private static int Short(int at) => BinaryPrimitives.ReadUInt16BigEndian(s_File.AsSpan(at));

    private static int Long(int at) => BinaryPrimitives.ReadInt32BigEndian(s_File.AsSpan(at));
}
