namespace Engine;

/// <summary>The outline of a sprite's layer.</summary>
public enum SpriteShape
{
    Box,
    Ellipse,
    Polygon,

    /// <summary>A stroke through the points, with round ends.</summary>
    Line,
}
