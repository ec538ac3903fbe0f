/*
 * Turns a laid-out label into quads that the CanvasText shader fills from the font's distance
 * fields. Draw stores the layout's size in m_Size, then makes ink passes that each go through
 * BeginInk, AddLetters and End. Both helpers read m_Size, so it must be set before them. ReachOf
 * measures the same layout without drawing.
 */
namespace Desktop;

/// <summary>Draws labels: first the letters grown by the outline, then the letters themselves, then the pictures among them.</summary>
internal sealed class TextDrawer : IDisposable
{
    private const float WidestOutline = 1f / 6f;

    private readonly CanvasShader m_Shader = new("CanvasText");
    private readonly SdfFont m_Font;
    private readonly SpriteDrawer m_Pictures;
    private readonly Texture2D m_Atlas;
    private float m_Size;

    public TextDrawer(SdfFont font, SpriteDrawer pictures)
    {
        m_Font = font;
        m_Pictures = pictures;
        m_Atlas = Raylib.LoadTextureFromImage(font.Atlas);
        Raylib.SetTextureFilter(m_Atlas, TextureFilter.Bilinear);
    }

    public bool IsStale => m_Shader.IsStale;

    public void Draw(Label label, Rect area, Colour colour, in Matrix3x2 toPixels)
    {
        // A size of zero would also spoil the divisions by label.Size below.
        if (label.Characters.IsEmpty || label.Size <= 0f)
        {
            return;
        }

        TextLayout layout = label.LayOut(area);
        ReadOnlySpan<Letter> letters = layout.Letters[..Math.Clamp(label.VisibleLetters, 0, layout.Letters.Length)];
        m_Size = layout.Size;
        if (label.Outline > 0f || label.Drop > 0f)
        {
            // The outline shows through letters that fade, so it fades sooner.
            BeginInk(label.OutlineColour.WithAlpha(label.OutlineColour.A * colour.A * colour.A), label.Outline / label.Size, toPixels);
            AddLetters(letters, toPixels);
            if (label.Drop > 0f)
            {
                // The drop keeps its share of the letter size: 4 at a label size of 40 becomes 2
                // if the layout's size is 20.
                AddLetters(letters, Matrix3x2.CreateTranslation(0f, -label.Drop * m_Size / label.Size) * toPixels);
            }

            m_Shader.End();
        }

        // One pass for each run of equal colour, as the ink is set per pass. Colours A A B give
        // the runs 0..2 and 2..3.
        for (int start = 0, end = 1; start < letters.Length; end++)
        {
            Colour? tagged = letters[start].Colour;
            if (end == letters.Length || letters[end].Colour != tagged)
            {
                BeginInk(tagged?.WithAlpha(tagged.Value.A * colour.A) ?? colour, 0f, toPixels);
                AddLetters(letters[start..end], toPixels);
                m_Shader.End();
                start = end;
            }
        }

        foreach (Letter letter in letters)
        {
            if (letter.Picture != null)
            {
                // White keeps the picture's own colours; only the text's alpha carries over.
                m_Pictures.Draw(letter.Picture, letter.PictureArea(m_Size), Colour.White.WithAlpha(colour.A), toPixels);
            }
        }
    }

    /// <summary>The rectangle that a text touches, in its own units: a little more than its lines, for outlines and high accents.</summary>
    public static Rect ReachOf(Label label, Rect area)
    {
        TextLayout layout = label.LayOut(area);
        if (layout.Letters.IsEmpty)
        {
            return default;
        }

        Vector2 min = new(float.PositiveInfinity), max = new(float.NegativeInfinity);
        foreach (Letter letter in layout.Letters)
        {
            Rect place = letter.PictureArea(layout.Size);
            (min, max) = (Vector2.Min(min, place.Min), Vector2.Max(max, place.Max));
        }

        // A quarter of the size leaves room for WidestOutline, a sixth. The drop extends only the
        // lower side, as y points up.
        var margin = new Vector2(0.25f * layout.Size);
        return Rect.FromMinMax(min - margin - new Vector2(0f, label.Drop), max + margin);
    }

    /// <summary>
    /// The font and the sprite drawer were handed in, so they are not disposed here.
    /// </summary>
    public void Dispose()
    {
        m_Shader.Dispose();
        Raylib.UnloadTexture(m_Atlas);
    }

    private void BeginInk(Colour colour, float growInEms, in Matrix3x2 toPixels)
    {
        float em = m_Size * Quads.PixelsPerUnit(toPixels);
        // The field's whole range in pixels, half of it on either side of a letter's edge. With 4
        // pixels, grow stops at 1.5; below 1 it turns negative even without an outline.
        float field = SdfFont.FieldRange * em;

        // In tiny text the soft edge would reach the end of the field and show the letters' boxes.
        float grow = MathF.Min(MathF.Min(growInEms, WidestOutline) * em, (field / 2f) - 0.5f);
        m_Shader.Begin([colour.ToVector(), new Vector4(field, grow, 0f, 0f)], texture: m_Atlas.Id);
    }

    private void AddLetters(ReadOnlySpan<Letter> letters, in Matrix3x2 toPixels)
    {
        foreach (Letter letter in letters)
        {
            if (letter.Picture == null && !char.IsWhiteSpace(letter.Character))
            {
                Glyph glyph = m_Font[letter.Character];
                // Applied from left to right: scaled from ems to the label's units, moved to the
                // pen, then taken to pixels.
                Matrix3x2 emsToPixels = Matrix3x2.CreateScale(m_Size) * Matrix3x2.CreateTranslation(letter.Pen) * toPixels;
                m_Shader.Add(glyph.Quad, glyph.InAtlas, emsToPixels);
            }
        }
    }
}
