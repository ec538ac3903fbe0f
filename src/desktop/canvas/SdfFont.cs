/*
 * Turns the font file into one grey atlas of distance fields and a table of where each letter's
 * quad lies, in ems. The constructor does all the work: it has the letters drawn oversampled,
 * converts them to fields, packs them and describes each one. Afterwards Atlas is ready for upload
 * and the indexer finds glyphs by character.
 */
namespace Desktop;

/// <summary>The game's font as an atlas of distance fields. Making it needs no window, so it can happen while that opens.</summary>
internal sealed unsafe class SdfFont
{
    /// <summary>The distance in ems between the field's values 0 and 1.</summary>
    public const float FieldRange = 2f * DistanceField.Reach / AtlasEm;

    private const float Ascent = 1.069f;
    private const float Rounding = 0.042f;

    // The library measures a font from its ascent to its descent, which is 1.362 em in this one.
    private const int AtlasSize = 64;
    /// <summary>
    /// 64 / 1.362 gives about 47 atlas pixels to the em. Offsets of the oversampled letters are
    /// divided by PictureEm instead.
    /// </summary>
    private const float AtlasEm = AtlasSize / 1.362f;
    private const float PictureEm = AtlasEm * DistanceField.Oversampling;

    private readonly Dictionary<char, Glyph> m_Glyphs = [];

    public SdfFont()
    {
        ReadOnlySpan<byte> file = Font.File;
        int count = Font.Characters.Length;
        GlyphInfo* letters;
        fixed (byte* data = file)
        fixed (int* characters = Font.Characters)
        {
            letters = Raylib.LoadFontData(data, file.Length, AtlasSize * DistanceField.Oversampling, characters, count, FontType.Default);
        }

        // Each step touches only its own entry, so letters can be converted in parallel, before
        // the packing copies their images.
        Parallel.For(0, count, i => letters[i].Image = ToField(letters[i].Image));

        Rectangle* places;
        Atlas = Raylib.GenImageFontAtlas(letters, &places, count, AtlasSize + (2 * DistanceField.Reach), 1, 1);
        for (int i = 0; i < count; i++)
        {
            // Needs the size of Atlas, and the letters and places before they are freed below.
            m_Glyphs[(char)Font.Characters[i]] = Describe(letters[i], places[i]);
        }

        Raylib.UnloadFontData(letters, count);
        Raylib.MemFree(places);
    }

    public Image Atlas { get; }

    /// <summary>
    /// Throws for an unknown character unless Font.StandIn is among Font.Characters.
    /// </summary>
    public Glyph this[char character] => m_Glyphs.TryGetValue(character, out Glyph glyph) ? glyph : m_Glyphs[Font.StandIn];

    private static Image ToField(Image picture)
    {
        int width = DistanceField.SizeFor(picture.Width);
        int height = DistanceField.SizeFor(picture.Height);
        // From the library's allocator, because UnloadFontData frees it later.
        void* field = Raylib.MemAlloc((uint)(width * height));
        var pixels = new ReadOnlySpan<byte>(picture.Data, picture.Data == null ? 0 : picture.Width * picture.Height);
        DistanceField.Make(pixels, picture.Width, picture.Height, Rounding * PictureEm, new Span<byte>(field, width * height));
        Raylib.UnloadImage(picture);
        return new Image { Data = field, Width = width, Height = height, Mipmaps = 1, Format = PixelFormat.UncompressedGrayscale };
    }

    private Glyph Describe(in GlyphInfo letter, Rectangle place)
    {
        const float Margin = DistanceField.Reach / AtlasEm;
        Vector2 size = place.Size / AtlasEm;
        // OffsetY counts down from the ascent, ems count up from the baseline; the negative
        // texture height below turns the rows to match.
        float top = Ascent - (letter.OffsetY / PictureEm) + Margin;
        return new Glyph(
            new Rect((letter.OffsetX / PictureEm) - Margin, top - size.Y, size.X, size.Y),
            new Rect(place.X / Atlas.Width, (place.Y + place.Height) / Atlas.Height, place.Width / Atlas.Width, -place.Height / Atlas.Height));
    }
}
