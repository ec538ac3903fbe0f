namespace Engine;

/// <summary>A sprite tinted with a colour; without a sprite, a plain rectangle.</summary>
public sealed class CanvasImage : Graphic
{
    public Sprite? Sprite;

    /// <summary>How much of the image shows, 0 to 1.</summary>
    public float Fill = 1f;

    public FillDirection FillDirection;
}
