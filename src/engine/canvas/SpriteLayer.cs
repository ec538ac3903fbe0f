namespace Engine;

/// <summary>One shape of a <see cref="Sprite"/>. Places count from the sprite's middle, y up.</summary>
public sealed class SpriteLayer : IAuthoredRecord
{
    public const int MaxPoints = 24;

    public SpriteShape Shape;

    /// <summary>Another sprite in place of a shape, dyed with the colours: one face for many portraits.</summary>
    public Sprite? Sprite;

    /// <summary>Of that sprite.</summary>
    public float Scale = 1f;

    /// <summary>The size of a box or ellipse. Along an axis where it is 0, the shape spans the sprite less the inset.</summary>
    public Vector2 Size;

    /// <summary>Left, bottom, right, top.</summary>
    public Vector4 Inset;

    public Vector2 Offset;

    /// <summary>Degrees, anticlockwise.</summary>
    public float Angle;

    public Vector2[] Points = [];

    /// <summary>The corner radius of a box. A polygon or line grows by it on all sides, which rounds its corners.</summary>
    public float Radius;

    public Colour Colour = Colour.White;

    /// <summary>When given, the colour changes to this one from top to bottom.</summary>
    public Colour? BottomColour;

    /// <summary>The width of a band around the shape.</summary>
    public float Outline;

    public Colour OutlineColour = Colour.Black;

    /// <summary>The width over which the edge fades: for shadows and glows.</summary>
    public float Blur;

    /// <summary>Whether it is a box with sharp edges and nothing else.</summary>
    public bool IsPlainBox => this is { Shape: SpriteShape.Box, Radius: 0f, Outline: 0f, Blur: 0f, Angle: 0f };

    internal IEnumerable<SpriteLayer> Shapes => Sprite == null ? [this] : Sprite.DrawnLayers.Select(Placed);

    public void OnLoaded()
    {
        int needed = Shape switch { SpriteShape.Polygon => 3, SpriteShape.Line => 2, _ => 0 };
        if (Points.Length < needed || Points.Length > MaxPoints)
        {
            throw new ContentException($"A {Shape} takes {needed} to {MaxPoints} points, not {Points.Length}.");
        }
    }

    /// <summary>The rectangle that the shape lies in, before its offset and angle, in a sprite of the given size.</summary>
    public Rect BoundsIn(Vector2 spriteSize)
    {
        Vector2 min = new Vector2(Inset.X, Inset.Y) - (spriteSize / 2f);
        Vector2 max = (spriteSize / 2f) - new Vector2(Inset.Z, Inset.W);
        if (Shape is SpriteShape.Polygon or SpriteShape.Line)
        {
            min = max = Points[0];
            foreach (Vector2 point in Points)
            {
                min = Vector2.Min(min, point - new Vector2(Radius));
                max = Vector2.Max(max, point + new Vector2(Radius));
            }
        }

        var size = new Vector2(Size.X > 0f ? Size.X : max.X - min.X, Size.Y > 0f ? Size.Y : max.Y - min.Y);
        Vector2 corner = (min + max - size) / 2f;
        return new Rect(corner.X, corner.Y, size.X, size.Y);
    }

    internal SpriteLayer Silhouette(float outline, Colour colour)
    {
        var copy = (SpriteLayer)MemberwiseClone();
        copy.Colour = colour;
        copy.BottomColour = null;
        copy.Outline = outline;
        copy.OutlineColour = colour;
        return copy;
    }

    private SpriteLayer Placed(SpriteLayer shape)
    {
        var copy = (SpriteLayer)shape.MemberwiseClone();
        copy.Size *= Scale;
        copy.Offset = Offset + Vector2.Transform(shape.Offset * Scale, Matrix3x2.CreateRotation(Angle * Maths.Deg2Rad));
        copy.Angle += Angle;
        copy.Points = [.. shape.Points.Select(point => point * Scale)];
        copy.Radius *= Scale;
        copy.Outline *= Scale;
        copy.Blur *= Scale;
        copy.Colour *= Colour;
        copy.BottomColour = shape.BottomColour == null && BottomColour == null ? null : (shape.BottomColour ?? shape.Colour) * (BottomColour ?? Colour);
        return copy;
    }
}
