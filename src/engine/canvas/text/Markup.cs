/*
 * Turns a text into letters in one pass from left to right. Each round of Read takes a tag or a
 * single character off the front; for a sprite tag it asks Picture, which finds the path of a
 * short name through OwnName. Loaded sprites are kept in a static cache that is emptied when World
 * resets.
 */
namespace Engine;

/// <summary>Reads the tags in a label's text: <c>&lt;sprite name="coin"&gt;</c> and <c>&lt;color=#RRGGBBAA&gt;</c>. All else is text.</summary>
internal static class Markup
{
    private const string PictureFolder = "ui/sprites/";
    private const string OtherNames = "ui/sprite-names.json";
    private const string PictureTag = "<sprite name=";
    private const string ColourTag = "<color=";
    private const char PictureCharacter = '\uFFFC';

    private static readonly Dictionary<string, Sprite?> s_Pictures = [];

    static Markup() => World.OnReset(s_Pictures.Clear);

    public static void Read(ReadOnlySpan<char> text, List<Letter> letters)
    {
        letters.Clear();
        Colour? colour = null;
        while (!text.IsEmpty)
        {
            // Without a closing '>' IndexOf gives -1, so the slice is empty and the '<' is read as
            // text.
            ReadOnlySpan<char> tag = text[0] == '<' ? text[..(text.IndexOf('>') + 1)] : default;
            if (tag.StartsWith(PictureTag))
            {
                if (Picture(tag[PictureTag.Length..^1].Trim('"')) is { } picture)
                {
                    // An icon keeps its proportions at line height, so 64 by 32 advances 2.4 ems;
                    // other sprites get a square.
                    float shape = picture.IsIcon ? picture.Size.X / picture.Size.Y : 1f;
                    letters.Add(new Letter(PictureCharacter, Font.LineHeight * shape, Picture: picture));
                }
            }
            else if (tag.StartsWith(ColourTag) && Style.TryGetColour(tag[ColourTag.Length..^1], out Colour named))
            {
                colour = named;
            }
            else if (tag is "</color>")
            {
                // Colours do not nest: this goes back to the label's own.
                colour = null;
            }
            else
            {
                letters.Add(new Letter(text[0], text[0] == '\n' ? 0f : Font.Advance(text[0]), colour));
                // Cutting one character keeps the loop moving and shows an unknown tag as it was
                // typed.
                tag = text[..1];
            }

            text = text[tag.Length..];
        }
    }

    /// <summary>A sprite of the interface by its name or by one of its <see cref="OtherNames"/>, or any other by its path.</summary>
    private static Sprite? Picture(ReadOnlySpan<char> name)
    {
        if (!s_Pictures.GetAlternateLookup<ReadOnlySpan<char>>().TryGetValue(name, out Sprite? picture))
        {
            string path = name.Contains('/') ? name.ToString() : $"{PictureFolder}{OwnName(name)}";
            // A miss is stored as null, so a missing sprite is reported once per name until the
            // next reset.
            s_Pictures[name.ToString()] = picture = Content.Load<Sprite>(path);
            if (picture == null)
            {
                Logger.Error($"[Label] A text names the sprite '{path}', which does not exist.");
            }
        }

        return picture;
    }

    private static string? OwnName(ReadOnlySpan<char> name) =>
        Content.Cache.Document(OtherNames) is { } names && names.TryGetProperty(name, out var own) ? own.GetString() : name.ToString();
}
