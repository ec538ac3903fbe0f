namespace Desktop;

/// <summary>Draws images: one quad for each layer of the sprite, shaped by the shader.</summary>
internal sealed class SpriteDrawer : IDisposable
{
    /// <summary>In pixels. For less than that a second call would cost more than it saves.</summary>
    private const float SmallestPlainHalf = 40f;

    private static readonly SpriteLayer[] s_PlainBox = [new()];

    private readonly CanvasShader m_Boxes = new("CanvasBox");
    private readonly CanvasShader m_Ellipses = new("CanvasEllipse");
    private readonly CanvasShader m_Paths = new("CanvasPath");

    public bool IsStale => m_Boxes.IsStale || m_Ellipses.IsStale || m_Paths.IsStale;

    public void Draw(Sprite? sprite, Rect area, Colour tint, Matrix3x2 toPixels, float fill = 1f, FillDirection direction = default)
    {
        if (fill <= 0f || area.Width <= 0f || area.Height <= 0f)
        {
            return;
        }

        (Vector2 size, Matrix3x2 toImage) = Fit(sprite, area);
        toPixels = toImage * toPixels;
        foreach (SpriteLayer layer in sprite != null ? sprite.DrawnLayers : s_PlainBox)
        {
            DrawLayer(layer, size, fill, direction, tint, toPixels);
        }
    }

    /// <summary>The rectangle that an image touches, in its own units.</summary>
    public static Rect ReachOf(Sprite? sprite, Rect area, in Matrix3x2 toPixels)
    {
        if (sprite == null)
        {
            return area;
        }

        (Vector2 size, Matrix3x2 toImage) = Fit(sprite, area);
        float pixel = 1f / Quads.PixelsPerUnit(toImage * toPixels);
        Vector2 min = Vector2.Zero, max = Vector2.Zero;
        foreach (SpriteLayer layer in sprite.DrawnLayers)
        {
            Rect quad = Grown(layer.BoundsIn(size), layer.Outline + SoftnessOf(layer, pixel)).Transformed(ToSprite(layer));
            (min, max) = (Vector2.Min(min, quad.Min), Vector2.Max(max, quad.Max));
        }

        return Rect.FromMinMax(min, max).Transformed(toImage);
    }

    /// <summary>The largest rectangle of a frame that lets nothing through, in the units of the image. Without a size if there is none.</summary>
    public static Rect SolidPartOf(Sprite frame, Rect area)
    {
        Rect largest = default;
        foreach (SpriteLayer layer in frame.DrawnLayers)
        {
            if (layer is { Shape: SpriteShape.Box, Angle: 0f, Colour.A: >= 1f, BottomColour: null or { A: >= 1f } })
            {
                Rect solid = Grown(layer.BoundsIn(area.Size), -InsetOf(layer.Radius, layer.Blur / 2f)).Transformed(ToSprite(layer));
                largest = MathF.Min(solid.Width, solid.Height) > MathF.Min(largest.Width, largest.Height) ? solid : largest;
            }
        }

        return largest.Transformed(Matrix3x2.CreateTranslation(area.Centre));
    }

    public void Dispose()
    {
        m_Boxes.Dispose();
        m_Ellipses.Dispose();
        m_Paths.Dispose();
    }

    /// <summary>The size that a sprite is drawn in, and the way from its units to those of the image.</summary>
    private static (Vector2 Size, Matrix3x2 ToImage) Fit(Sprite? sprite, Rect area)
    {
        Vector2 size = sprite != null && sprite.IsIcon ? sprite.Size : area.Size;
        float scale = MathF.Min(area.Width / size.X, area.Height / size.Y);
        return (size, Matrix3x2.CreateScale(scale) * Matrix3x2.CreateTranslation(area.Centre));
    }

    private static Matrix3x2 ToSprite(SpriteLayer layer) =>
        Matrix3x2.CreateRotation(layer.Angle * Maths.Deg2Rad) * Matrix3x2.CreateTranslation(layer.Offset);

    /// <summary>Half the width over which an edge fades. No edge is sharper than a pixel.</summary>
    private static float SoftnessOf(SpriteLayer layer, float pixel) => MathF.Max(layer.Blur / 2f, 0.75f * pixel);

    /// <summary>A straight fill as a direction and how far along it the image ends.</summary>
    private static Vector3 FillEdge(float fill, FillDirection towards, Vector2 size)
    {
        Vector2 direction = fill >= 1f ? Vector2.Zero : towards switch
        {
            FillDirection.Right => Vector2.UnitX,
            FillDirection.Left => -Vector2.UnitX,
            FillDirection.Up => Vector2.UnitY,
            FillDirection.Down => -Vector2.UnitY,
            _ => Vector2.Zero,
        };
        float end = direction == Vector2.Zero ? 1e6f : (fill - 0.5f) * Vector2.Dot(Vector2.Abs(direction), size);
        return new Vector3(direction, end);
    }

    private void DrawLayer(SpriteLayer layer, Vector2 spriteSize, float fill, FillDirection direction, Colour tint, in Matrix3x2 toPixels)
    {
        Colour top = layer.Colour * tint;
        Colour bottom = (layer.BottomColour ?? layer.Colour) * tint;
        Rect bounds = layer.BoundsIn(spriteSize);
        if (bounds.Width <= 0f || bounds.Height <= 0f)
        {
            return;
        }

        if (layer.IsPlainBox && fill >= 1f)
        {
            // Fades and backgrounds cover every pixel of the window; the library's own shader does that fastest.
            Quads.DrawPlain(bounds, Matrix3x2.CreateTranslation(layer.Offset) * toPixels, bottom, top);
            return;
        }

        float pixel = 1f / Quads.PixelsPerUnit(toPixels);
        float softness = SoftnessOf(layer, pixel);
        Matrix3x2 toSprite = ToSprite(layer);
        (float sweepX, float sweepY) = MathF.SinCos(MathF.Tau * fill);
        float sweepHalf = direction == FillDirection.Clockwise && fill < 1f ? MathF.Ceiling(fill * 2f) : 0f;
        Vector2 half = bounds.Size / 2f;

        // A circle is a box with nothing but corners, and that is easier to measure than an ellipse.
        bool isCircle = layer.Shape == SpriteShape.Ellipse && half.X == half.Y;
        bool isBox = isCircle || layer.Shape == SpriteShape.Box;
        float radius = isCircle ? half.X : isBox ? MathF.Min(layer.Radius, MathF.Min(half.X, half.Y)) : layer.Radius;
        CanvasShader shader = isBox ? m_Boxes : layer.Shape == SpriteShape.Ellipse ? m_Ellipses : m_Paths;
        shader.Begin(
            [
                new Vector4(bounds.Centre, half.X, half.Y),
                new Vector4(layer.Offset, toSprite.M11, toSprite.M12),
                new Vector4(radius, layer.Outline, softness, pixel),
                new Vector4(layer.Shape == SpriteShape.Polygon ? 1f : 0f, layer.Points.Length, sweepX, sweepY),
                new Vector4(FillEdge(fill, direction, spriteSize), sweepHalf),
                top.ToVector(),
                bottom.ToVector(),
                (layer.OutlineColour * tint).ToVector(),
            ],
            layer.Points);

        Rect quad = Grown(bounds, layer.Outline + softness);
        if (isBox && fill >= 1f)
        {
            Rect plain = Grown(bounds, -InsetOf(radius, softness));
            if (MathF.Min(plain.Width, plain.Height) > 2 * SmallestPlainHalf * pixel)
            {
                // Panels cover much of the window; only their rims need this shader.
                shader.AddAround(plain, quad, toSprite, toPixels);
                shader.End();
                if (top.A > 0f || bottom.A > 0f)
                {
                    float shade = 0.5f * plain.Height / bounds.Height;
                    Quads.DrawPlain(plain, toSprite * toPixels, Colour.Lerp(bottom, top, 0.5f - shade), Colour.Lerp(bottom, top, 0.5f + shade));
                }

                return;
            }
        }

        shader.AddShape(quad, toSprite, toPixels);
        shader.End();
    }

    private static Rect Grown(Rect rect, float margin) => Rect.FromMinMax(rect.Min - new Vector2(margin), rect.Max + new Vector2(margin));

    /// <summary>How far inside a box the upright rectangle lies that its corners and its soft edge leave alone.</summary>
    private static float InsetOf(float radius, float softness) =>
        radius > softness ? radius - ((radius - softness) / MathF.Sqrt(2f)) : softness;
}
