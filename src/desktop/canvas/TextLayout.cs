/*
 * Fits a label into an area by trying sizes from the label's own downwards, breaking the text anew
 * at each. Widths are kept in ems, so limits are divided by Size and results multiplied by it.
 * Arrange must come first: StartOf and CharactersOf read the lines, area and size it left, until
 * its next call replaces them.
 */
namespace Desktop;

/// <summary>Breaks a label's text into lines and finds the size at which they fit. One instance serves label after label.</summary>
internal sealed class TextLayout(SdfFont font)
{
    private const float LineHeight = 1.2f;
    private const float ShrinkStep = 0.94f;

    private readonly List<(Range Characters, float Width)> m_Lines = new(16);
    private Rect m_Area;
    private Vector2 m_Alignment;

    public float Size { get; private set; }

    public int LineCount => m_Lines.Count;

    private float Height => m_Lines.Count * LineHeight * Size;

    public void Arrange(Label label, Rect area)
    {
        m_Area = area;
        // Alignment counts in rows of three: 5 gives (2, 1) / 2, the right edge at middle height.
        m_Alignment = new Vector2((int)label.Alignment % 3, (int)label.Alignment / 3) / 2f;
        float smallest = label.MinSize > 0f ? MathF.Min(label.MinSize, label.Size) : label.Size;
        for (Size = label.Size; ; Size = MathF.Max(smallest, Size * ShrinkStep))
        {
            float widest = BreakLines(label.Characters, label.Wrap ? area.Width / Size : float.PositiveInfinity);
            // The smallest size is taken even if the text overflows. From 20 down to 18, the sizes
            // tried are 20, 18.8 and 18.
            if (!(Size > smallest) || (widest * Size <= area.Width && Height <= area.Height))
            {
                return;
            }
        }
    }

    public Range CharactersOf(int line) => m_Lines[line].Characters;

    /// <summary>Where the line's baseline begins. Capitals stand in the middle of their line.</summary>
    public Vector2 StartOf(int line)
    {
        float top = m_Area.Max.Y - ((m_Area.Height - Height) * m_Alignment.Y);
        return new Vector2(
            m_Area.X + ((m_Area.Width - (m_Lines[line].Width * Size)) * m_Alignment.X),
            top - ((((line + 0.5f) * LineHeight) + (SdfFont.CapHeight / 2f)) * Size));
    }

    /// <summary>Answers the width of the widest line, in ems.</summary>
    private float BreakLines(ReadOnlySpan<char> text, float limit)
    {
        m_Lines.Clear();
        float widest = 0f;
        // With <=, an empty text still gets one line, and so does the end after a last newline.
        for (int start = 0; start <= text.Length;)
        {
            int end = start + LineLength(text[start..], limit);
            float width = font.Width(text[start..end]);
            m_Lines.Add((start..end, width));
            widest = MathF.Max(widest, width);
            start = end + 1;
        }

        return widest;
    }

    private int LineLength(ReadOnlySpan<char> text, float limit)
    {
        int lastSpace = -1;
        float width = 0f;
        for (int i = 0; i < text.Length; i++)
        {
            if (text[i] == '\n')
            {
                return i;
            }

            lastSpace = text[i] == ' ' ? i : lastSpace;
            width += font[text[i]].Advance;
            // At 1 em a character and a limit of 5, "aaa bbb" passes the limit at index 5 and
            // breaks at 3. A word with no space before it runs on past the limit.
            if (width > limit && lastSpace >= 0)
            {
                return lastSpace;
            }
        }

        return text.Length;
    }
}
