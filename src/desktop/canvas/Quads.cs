namespace Desktop;

/// <summary>Feeds rectangles of the canvas to the library's batch, for its own shader.</summary>
internal static class Quads
{
    private static readonly Vector2[] s_Corners = [Vector2.Zero, Vector2.UnitX, Vector2.One, Vector2.UnitY];

    /// <summary>Of a rectangle with the sides 1, in the order that the library wants.</summary>
    public static ReadOnlySpan<Vector2> Corners => s_Corners;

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

    public static void Add(Rect place, Rect texture, in Matrix3x2 toPixels, Colour32 bottom, Colour32 top)
    {
        foreach (Vector2 corner in s_Corners)
        {
            Vector2 point = texture.Min + (texture.Size * corner);
            Vector2 pixel = Vector2.Transform(place.Min + (place.Size * corner), toPixels);
            Colour32 colour = corner.Y > 0f ? top : bottom;
            Rlgl.Color4ub(colour.R, colour.G, colour.B, colour.A);
            Rlgl.TexCoord2f(point.X, point.Y);
            Rlgl.Vertex2f(pixel.X, pixel.Y);
        }
    }

    /// <summary>Draws what was added at once.</summary>
    public static void End()
    {
        Rlgl.End();
        Rlgl.SetTexture(0);
        Rlgl.DrawRenderBatchActive();
    }
}
