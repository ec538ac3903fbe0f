namespace Desktop;

/// <summary>Draws images: one quad for each layer of the sprite, shaped by the shader.</summary>
internal sealed class SpriteDrawer : IDisposable
{
    /// <summary>In pixels. For less than that a second call would cost more than it saves.</summary>
    private const float SmallestPlainHalf = 40f;

    private static readonly SpriteLayer[] s_PlainBox = [new()];

    private readonly CanvasShader m_Boxes = new("CanvasBox", "layer");
    private readonly CanvasShader m_Ellipses = new("CanvasEllipse", "layer");
    private readonly CanvasShader m_Paths = new("CanvasPath", "layer");

    public bool IsStale => m_Boxes.IsStale || m_Ellipses.IsStale || m_Paths.IsStale;

    public void Draw(Sprite? sprite, Rect area, Colour tint, Matrix3x2 toPixels, float fill = 1f, FillDirection direction = default)
    {
        if (fill <= 0f || area.Width <= 0f || area.Height <= 0f)
        {
            return;
        }

        Vector2 size = sprite != null && sprite.IsIcon ? sprite.Size : area.Size;
        float scale = MathF.Min(area.Width / size.X, area.Height / size.Y);
        toPixels = Matrix3x2.CreateScale(scale) * Matrix3x2.CreateTranslation(area.Centre) * toPixels;
        foreach (SpriteLayer layer in sprite != null ? sprite.DrawnLayers : s_PlainBox)
        {
            DrawLayer(layer, size, fill, direction, tint, toPixels);
        }
    }

    public void Dispose()
    {
        m_Boxes.Dispose();
        m_Ellipses.Dispose();
        m_Paths.Dispose();
    }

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

        if (layer is { Shape: SpriteShape.Box, Radius: 0f, Outline: 0f, Blur: 0f, Angle: 0f } && fill >= 1f)
        {
            // Fades and backgrounds cover every pixel of the window; the library's own shader does that fastest.
            Quads.DrawPlain(bounds, Matrix3x2.CreateTranslation(layer.Offset) * toPixels, bottom, top);
            return;
        }

        float pixel = 1f / Quads.PixelsPerUnit(toPixels);
        float softness = MathF.Max(layer.Blur / 2f, 0.75f * pixel);
        (float sin, float cos) = MathF.SinCos(layer.Angle * Maths.Deg2Rad);
        (float sweepX, float sweepY) = MathF.SinCos(MathF.Tau * fill);
        float sweepHalf = direction == FillDirection.Clockwise && fill < 1f ? MathF.Ceiling(fill * 2f) : 0f;
        Vector2 half = bounds.Size / 2f;
        CanvasShader shader = layer.Shape switch { SpriteShape.Box => m_Boxes, SpriteShape.Ellipse => m_Ellipses, _ => m_Paths };
        shader.Begin(
            [
                new Vector4(bounds.Centre, half.X, half.Y),
                new Vector4(layer.Offset, cos, sin),
                new Vector4(layer.Radius, layer.Outline, softness, pixel),
                new Vector4(layer.Shape == SpriteShape.Polygon ? 1f : 0f, layer.Points.Length, sweepX, sweepY),
                new Vector4(FillEdge(fill, direction, spriteSize), sweepHalf),
                top.ToVector(),
                bottom.ToVector(),
                (layer.OutlineColour * tint).ToVector(),
            ],
            layer.Points);

        var across = new Vector2(cos, sin);
        var up = new Vector2(-sin, cos);
        Vector2 middle = layer.Offset + (across * bounds.Centre.X) + (up * bounds.Centre.Y);
        Vector2 reach = (Vector2.Abs(across) * half.X) + (Vector2.Abs(up) * half.Y) + new Vector2(layer.Outline + softness);
        Rect quad = Rect.FromMinMax(middle - reach, middle + reach);
        Quads.Begin(Rlgl.GetTextureIdDefault());
        Vector2 inside = half - new Vector2(MathF.Max(layer.Radius, softness));
        if (layer is { Shape: SpriteShape.Box, Angle: 0f } && fill >= 1f && MathF.Min(inside.X, inside.Y) > SmallestPlainHalf * pixel)
        {
            // Panels cover much of the window; only their rims need this shader.
            Rect plain = Rect.FromMinMax(middle - inside, middle + inside);
            Quads.AddAround(plain, quad, toPixels);
            Quads.End();
            float shade = 0.5f * inside.Y / half.Y;
            Quads.DrawPlain(plain, toPixels, Colour.Lerp(bottom, top, 0.5f - shade), Colour.Lerp(bottom, top, 0.5f + shade));
            return;
        }

        Quads.Add(quad, quad, toPixels, bottom, top);
        Quads.End();
    }
}
