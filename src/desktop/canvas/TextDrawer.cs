namespace Desktop;

/// <summary>Draws labels: first the letters grown by the outline, then the letters themselves.</summary>
internal sealed class TextDrawer : IDisposable
{
    private const float WidestOutline = 1f / 6f;

    private readonly CanvasShader m_Shader = new("CanvasText", "ink");
    private readonly SdfFont m_Font;
    private readonly TextLayout m_Layout;
    private readonly Texture2D m_Atlas;
    private Colour32 m_Ink;

    public TextDrawer(SdfFont font)
    {
        m_Font = font;
        m_Layout = new TextLayout(font);
        m_Atlas = Raylib.LoadTextureFromImage(font.Atlas);
        Raylib.SetTextureFilter(m_Atlas, TextureFilter.Bilinear);
    }

    public bool IsStale => m_Shader.IsStale;

    public void Draw(Label label, Rect area, Colour colour, in Matrix3x2 toPixels)
    {
        if (label.Characters.IsEmpty || label.Size <= 0f)
        {
            return;
        }

        m_Layout.Arrange(label, area);
        if (label.Outline > 0f || label.Drop > 0f)
        {
            // The outline shows through letters that fade, so it fades sooner.
            BeginInk(label.OutlineColour.WithAlpha(label.OutlineColour.A * colour.A * colour.A), label.Outline / label.Size, toPixels);
            AddLetters(label.Characters, toPixels);
            if (label.Drop > 0f)
            {
                AddLetters(label.Characters, Matrix3x2.CreateTranslation(0f, -label.Drop * m_Layout.Size / label.Size) * toPixels);
            }

            Quads.End();
        }

        BeginInk(colour, 0f, toPixels);
        AddLetters(label.Characters, toPixels);
        Quads.End();
    }

    public void Dispose()
    {
        m_Shader.Dispose();
        Raylib.UnloadTexture(m_Atlas);
    }

    private void BeginInk(Colour colour, float growInEms, in Matrix3x2 toPixels)
    {
        float em = m_Layout.Size * Quads.PixelsPerUnit(toPixels);
        float field = SdfFont.FieldRange * em;

        // In tiny text the soft edge would reach the end of the field and show the letters' boxes.
        float grow = MathF.Min(MathF.Min(growInEms, WidestOutline) * em, (field / 2f) - 0.5f);
        m_Ink = colour;
        m_Shader.Begin([colour.ToVector(), new Vector4(field, grow, 0f, 0f)]);
        Quads.Begin(m_Atlas.Id);
    }

    private void AddLetters(ReadOnlySpan<char> text, in Matrix3x2 toPixels)
    {
        for (int line = 0; line < m_Layout.LineCount; line++)
        {
            Matrix3x2 emsToPixels = Matrix3x2.CreateScale(m_Layout.Size) * Matrix3x2.CreateTranslation(m_Layout.StartOf(line)) * toPixels;
            float pen = 0f;
            foreach (char character in text[m_Layout.CharactersOf(line)])
            {
                Glyph glyph = m_Font[character];
                Quads.Add(glyph.Quad with { X = glyph.Quad.X + pen }, glyph.InAtlas, emsToPixels, m_Ink, m_Ink);
                pen += glyph.Advance;
            }
        }
    }
}
