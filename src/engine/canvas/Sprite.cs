namespace Engine;

/// <summary>A flat picture described as a pile of simple shapes, so that it is sharp at every size.</summary>
[ContentFile(".sprite")]
public sealed class Sprite : Asset
{
    /// <summary>
    /// With a size the sprite is an icon, scaled as a whole to fit its element. Without one it is a frame: it stretches
    /// with the element while corners, insets and outlines keep their width.
    /// </summary>
    public Vector2 Size;

    /// <summary>Lowest first.</summary>
    public SpriteLayer[] Layers = [];

    /// <summary>The width of one outline around all the opaque layers together.</summary>
    public float Contour;

    public Colour ContourColour = Colour.Black;

    public bool IsIcon => Size.X > 0f && Size.Y > 0f;

    /// <summary>The layers and those of the sprites in them, with those that make the contour below them.</summary>
    public SpriteLayer[] DrawnLayers => field ??= WithContour([.. Layers.SelectMany(layer => layer.Shapes)]);

    private SpriteLayer[] WithContour(SpriteLayer[] shapes) =>
        [.. shapes.Where(shape => Contour > 0f && shape.Colour.A >= 1f).Select(shape => shape.Silhouette(Contour, ContourColour)), .. shapes];
}
