using System.Runtime.InteropServices;

namespace Engine;

/// <summary>A label's text broken into lines, at the largest size at which they fit. It is worked out again only when something has changed.</summary>
public sealed class TextLayout
{
    private const float ShrinkStep = 0.94f;

    // A text that was given exactly the room it asked for must not lose to rounding.
    private const float Tolerance = 0.01f;

    private readonly List<char> m_Text = new(16);
    private readonly List<Letter> m_Letters = new(16);
    private readonly List<(int Start, int End, float Width)> m_Lines = new(4);
    private (Rect Area, float Size, float MinSize, bool Wrap, TextAlignment Alignment)? m_ArrangedFor;

    internal TextLayout()
    {
    }

    /// <summary>The font size after shrinking.</summary>
    public float Size { get; private set; }

    /// <summary>Grows whenever the letters are laid out anew.</summary>
    public int Revision { get; private set; }

    public int LineCount { get; private set; }

    /// <summary>The room that the lines take.</summary>
    public Vector2 Extent { get; private set; }

    /// <summary>False when the text runs over its rectangle even at its smallest size.</summary>
    public bool Fits { get; private set; }

    public ReadOnlySpan<Letter> Letters => CollectionsMarshal.AsSpan(m_Letters);

    internal TextLayout Read(ReadOnlySpan<char> text)
    {
        if (!text.SequenceEqual(CollectionsMarshal.AsSpan(m_Text)))
        {
            m_Text.Clear();
            m_Text.AddRange(text);
            Markup.Read(text, m_Letters);
            m_ArrangedFor = null;
        }

        return this;
    }

    /// <summary>The room that the text takes at a size, when its lines break at a width.</summary>
    /// <param name="whole">Whether a sentence that has hardly begun at a line's end goes to the next line.</param>
    internal Vector2 Measure(float size, float width, bool whole = false)
    {
        m_Lines.Clear();
        float widest = 0f;
        for (int start = 0; start <= m_Letters.Count; start = m_Lines[^1].End + 1)
        {
            m_Lines.Add(LineFrom(start, (width + Tolerance) / size, whole));
            widest = MathF.Max(widest, m_Lines[^1].Width);
        }

        return new Vector2(widest, m_Lines.Count * Font.LineHeight) * size;
    }

    internal TextLayout Arrange(Label label, Rect area)
    {
        var wanted = (area, label.Size, label.MinSize, label.Wrap, label.Alignment);
        if (m_ArrangedFor == wanted)
        {
            return this;
        }

        m_ArrangedFor = wanted;
        Revision++;

        // A text without a rectangle stands freely around its place.
        Vector2 room = area.Size == Vector2.Zero ? new Vector2(float.PositiveInfinity) : area.Size + new Vector2(Tolerance);
        float smallest = label.MinSize > 0f ? MathF.Min(label.MinSize, label.Size) : label.Size;
        for (Size = label.Size; ; Size = MathF.Max(smallest, Size * ShrinkStep))
        {
            Extent = Measure(Size, label.Wrap ? room.X - Tolerance : float.PositiveInfinity);
            Fits = m_Letters.Count == 0 || (Extent.X <= room.X && Extent.Y <= room.Y);
            if (Fits || !(Size > smallest))
            {
                break;
            }
        }

        LineCount = m_Lines.Count;
        if (label.Wrap && LineCount > 1)
        {
            BalanceLines();
        }

        PlaceLetters(area, label.Alignment.FromTopLeft());
        return this;
    }

    // Lines of about one length read better than a last word on its own, and best when they end with their sentence.
    private void BalanceLines()
    {
        (float width, bool whole) = (Extent.X, false);
        int most = 0;
        for (int round = 0; round < 2; round++)
        {
            float widest = float.PositiveInfinity;
            for (Vector2 tried = Measure(Size, Extent.X, round > 0);
                 m_Lines.Count == LineCount && tried.X < widest;
                 tried = Measure(Size, widest - (2f * Tolerance), round > 0))
            {
                widest = tried.X;
                int ends = SentencesAtLineEnds(widest / Size);
                if (ends >= most)
                {
                    (width, whole, most) = (widest, round > 0, ends);
                }
            }
        }

        Extent = Measure(Size, width, whole);
    }

    private int SentencesAtLineEnds(float widest)
    {
        int count = 0;
        for (int i = 0; i < m_Lines.Count - 1 && m_Lines[^1].Width > widest * 0.4f; i++)
        {
            count += EndsSentence(m_Lines[i].End) ? 1 : 0;
        }

        return count;
    }

    private bool EndsSentence(int end) => end > 0 && m_Letters[end - 1].Character is '.' or '!' or '?';

    // Capitals stand in the middle of their line.
    private void PlaceLetters(Rect area, Vector2 alignment)
    {
        float top = area.Max.Y - ((area.Height - Extent.Y) * alignment.Y);
        float baseline = top - ((Font.LineHeight + Font.CapHeight) / 2f * Size);
        foreach ((int start, int end, float width) in m_Lines)
        {
            var pen = new Vector2(area.X + ((area.Width - (width * Size)) * alignment.X), baseline);
            for (int i = start; i <= end && i < m_Letters.Count; i++)
            {
                m_Letters[i] = m_Letters[i] with { Pen = pen };
                pen.X += m_Letters[i].Advance * Size;
            }

            baseline -= Font.LineHeight * Size;
        }
    }

    private (int Start, int End, float Width) LineFrom(int start, float limit, bool whole)
    {
        (int End, float Width)? lastSpace = null;
        (int End, float Width)? lastSentence = null;
        float width = 0f;
        int end = start;
        for (; end < m_Letters.Count && m_Letters[end].Character != '\n'; end++)
        {
            lastSpace = m_Letters[end].Character == ' ' ? (end, width) : lastSpace;
            lastSentence = whole && lastSpace?.End == end && EndsSentence(end) ? lastSpace : lastSentence;
            width += m_Letters[end].Advance;
            if (width > limit && lastSpace is { } space)
            {
                (int breakAt, float taken) = lastSentence is { } sentence && space.Width - sentence.Width < limit * 0.3f ? sentence : space;
                return (start, breakAt, taken);
            }
        }

        return (start, end, width);
    }
}
