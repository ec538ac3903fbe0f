namespace Desktop;

/// <summary>All that decides how a graphic looks, apart from its place on the screen.</summary>
/// <param name="Ink">An image is kept white, and tinted when it is copied. A text is not, for its outline has a colour of its own.</param>
internal readonly record struct GraphicLook(
    Rect Area,
    Colour Ink,
    Sprite? Sprite,
    (float Amount, FillDirection Direction) Fill,
    (int Layout, int Visible) Letters,
    (float Width, float Drop, Colour Colour) Outline)
{
    public static GraphicLook Of(Graphic graphic, Rect area, Colour colour) => graphic is Label label
        ? new GraphicLook(
            area, colour.WithAlpha(1f), null, default, (label.LayOut(area).Revision, label.VisibleLetters), (label.Outline, label.Drop, label.OutlineColour))
        : graphic is CanvasImage image ? new GraphicLook(area, Colour.White, image.Sprite, (image.Fill, image.FillDirection), default, default)
        : default;
}
