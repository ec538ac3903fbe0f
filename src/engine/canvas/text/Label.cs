using System.Globalization;

namespace Engine;

/// <summary>A text in the rectangle of its element. It may hold pictures and colours: see <see cref="Markup"/>.</summary>
public sealed class Label : Graphic, IHasNaturalSize
{
    /// <summary>The font size in canvas units.</summary>
    public float Size = 32f;

    /// <summary>A text that does not fit shrinks down to this size; 0 keeps the size.</summary>
    public float MinSize;

    public TextAlignment Alignment = TextAlignment.Centre;

    /// <summary>Whether lines also break between words at the rectangle's edge.</summary>
    public bool Wrap;

    /// <summary>The outline's width; at most a sixth of the size shows.</summary>
    public float Outline;

    public Colour OutlineColour = Colour.Black;

    /// <summary>How far below the text a copy in the outline's colour lies, which makes the letters look thick.</summary>
    public float Drop;

    /// <summary>How many letters show. The whole text is laid out all the same, so typed words neither jump nor change their size.</summary>
    public int VisibleLetters = int.MaxValue;

    private readonly TextLayout m_Layout = new();
    private readonly char[] m_Digits = new char[32];
    private int m_DigitCount;
    private string? m_Text = "";

    [Authored]
    public string Text
    {
        get => m_Text ??= new string(Characters);
        set => m_Text = value ?? "";
    }

    /// <summary>The text, without making a string of a number.</summary>
    public ReadOnlySpan<char> Characters => m_Text != null ? m_Text.AsSpan() : m_Digits.AsSpan(0, m_DigitCount);

    /// <summary>Tags do not count; a picture is one letter.</summary>
    public int LetterCount => m_Layout.Read(Characters).Letters.Length;

    /// <summary>False when the text runs over its rectangle even at its smallest size.</summary>
    public bool Fits => LayOut(Canvas.AreaOf(Transform)).Fits;

    public TextLayout LayOut(Rect area) => m_Layout.Read(Characters).Arrange(this, area);

    float IHasNaturalSize.NaturalWidth() => m_Layout.Read(Characters).Measure(Size, float.PositiveInfinity).X;

    float IHasNaturalSize.NaturalHeight(float width) => m_Layout.Read(Characters).Measure(Size, Wrap ? width : float.PositiveInfinity).Y;

    /// <summary>Shows a number without allocating: for counters that change during play. The format is .NET's, such as "+0".</summary>
    public void SetNumber(int number, string? format = null)
    {
        number.TryFormat(m_Digits, out m_DigitCount, format, CultureInfo.InvariantCulture);
        m_Text = null;
    }
}
