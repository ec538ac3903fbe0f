namespace Desktop;

/// <summary>Feeds rectangles of the canvas to the library's batch.</summary>
internal static class Quads
{
    /// <summary>How many pixels one unit is long under a matrix, at its shortest.</summary>
    public static float PixelsPerUnit(in Matrix3x2 toPixels) => MathF.Min(toPixels.X.Length(), toPixels.Y.Length());

    public static void DrawPlain(Rect place, in Matrix3x2 toPixels, Colour32 bottom, Colour32 top)
    {
        Raylib.EndShaderMode();
        Begin(Rlgl.GetTextureIdDefault());
        Add(place, default, toPixels, bottom, top);
        End();
    }

    public static void Begin(uint texture)
    {
        Rlgl.SetTexture(texture);
        Rlgl.Begin(DrawMode.Quads);
    }

    /// <summary>Only the library's own shader reads the colours.</summary>
    public static void Add(Rect place, Rect texture, in Matrix3x2 toPixels, Colour32 bottom, Colour32 top)
    {
        foreach (Vector2 corner in (ReadOnlySpan<Vector2>)[Vector2.Zero, Vector2.UnitX, Vector2.One, Vector2.UnitY])
        {
            Vector2 point = texture.Min + (texture.Size * corner);
            Vector2 pixel = Vector2.Transform(place.Min + (place.Size * corner), toPixels);
            Colour32 colour = corner.Y > 0f ? top : bottom;
            Rlgl.Color4ub(colour.R, colour.G, colour.B, colour.A);
            Rlgl.TexCoord2f(point.X, point.Y);
            Rlgl.Vertex2f(pixel.X, pixel.Y);
        }
    }

    /// <summary>A rectangle of a layer that may be turned within its sprite. The shader is told the places in the sprite.</summary>
    public static void AddShape(Rect place, in Matrix3x2 toSprite, in Matrix3x2 toPixels)
    {
        foreach (Vector2 corner in (ReadOnlySpan<Vector2>)[Vector2.Zero, Vector2.UnitX, Vector2.One, Vector2.UnitY])
        {
            Vector2 point = Vector2.Transform(place.Min + (place.Size * corner), toSprite);
            Vector2 pixel = Vector2.Transform(point, toPixels);
            Rlgl.TexCoord2f(point.X, point.Y);
            Rlgl.Vertex2f(pixel.X, pixel.Y);
        }
    }

    /// <summary>A frame of eight quads, whose corners meet those of the hole exactly.</summary>
    public static void AddAround(Rect hole, Rect whole, in Matrix3x2 toSprite, in Matrix3x2 toPixels)
    {
        ReadOnlySpan<float> across = [whole.Min.X, hole.Min.X, hole.Max.X, whole.Max.X];
        ReadOnlySpan<float> up = [whole.Min.Y, hole.Min.Y, hole.Max.Y, whole.Max.Y];
        for (int cell = 0; cell < 9; cell++)
        {
            (int row, int column) = Math.DivRem(cell, 3);
            if (cell != 4)
            {
                Rect quad = Rect.FromMinMax(new Vector2(across[column], up[row]), new Vector2(across[column + 1], up[row + 1]));
                AddShape(quad, toSprite, toPixels);
            }
        }
    }

    /// <summary>Draws what was added at once, because the next quads bring other shader values.</summary>
    public static void End()
    {
        Rlgl.End();
        Rlgl.SetTexture(0);
        Rlgl.DrawRenderBatchActive();
    }
}
