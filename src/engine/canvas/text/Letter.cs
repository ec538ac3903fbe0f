namespace Engine;

/// <summary>One place in a line of text: a character or a picture.</summary>
/// <param name="Advance">Its width in ems.</param>
/// <param name="Colour">What a colour tag has put in place of the label's own.</param>
public readonly record struct Letter(char Character, float Advance, Colour? Colour = null, Sprite? Picture = null)
{
    /// <summary>Where its baseline begins in the label's rectangle, once it is laid out.</summary>
    public Vector2 Pen { get; init; }

    /// <summary>Where a picture stands in a text of this size: as high as the line.</summary>
    public Rect PictureArea(float size) =>
        new(Pen.X, Pen.Y - ((Font.LineHeight - Font.CapHeight) / 2f * size), Advance * size, Font.LineHeight * size);
}
