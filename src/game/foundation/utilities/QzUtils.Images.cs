namespace Zimbler.Foundation;

public static partial class QzUtils
{
    private static PixelTexture? s_Pixel;

    static QzUtils() => World.OnReset(() => s_Pixel = null);

    /// <summary>A texture of one white pixel.</summary>
    public static Texture pixel => s_Pixel ??= new PixelTexture(1, 1, [Colour.White]);

    /// <summary>Writes a PNG file into the data folder.</summary>
    public static void SaveImage(Texture texture, string path)
    {
        texture = texture is RenderTexture target ? RenderTextureToTexture2D(target) : texture;
        DataFolder.Replace(path, Png.Encode(texture.Width, texture.Height, texture.Paint()));
    }

    /// <summary>An opaque copy of what cameras have drawn into the texture.</summary>
    public static Texture RenderTextureToTexture2D(RenderTexture source) =>
        new PixelTexture(source.Width, source.Height, Array.ConvertAll(source.ReadPixels(), colour => colour with { A = 255 }));

    /// <summary>Covers the main camera's next picture.</summary>
    public static void DrawFullScreenQuad(Material material) => CoverViewport(new Rect(0f, 0f, 1f, 1f), QuadMesh.Shared, material);

    /// <summary>A dot in the lower left corner of the next picture, to show that some code has run.</summary>
    public static void SAGIT(Colour colour)
    {
        var dot = new Mesh();
        dot.SetGeometry(QuadMesh.Shared.Positions, QuadMesh.Shared.Triangles, colours: [colour, colour, colour, colour]);
        if (Content.Load<Material>("materials/unlit") is { } unlit)
        {
            CoverViewport(Rect.FromMinMax(new Vector2(5f) / ScreenSize, new Vector2(10f) / ScreenSize), dot, unlit);
        }
    }

    private static void CoverViewport(Rect area, Mesh quad, Material material)
    {
        if (Camera.Main is { } camera)
        {
            float depth = camera.Near * 1.01f;
            Matrix4x4 pose = Matrix4x4.CreateScale(new Vector3(camera.HalfSizeAt(depth) * 2f * area.Size, 1f))
                * Matrix4x4.CreateFromQuaternion(camera.Transform.Rotation)
                * Matrix4x4.CreateTranslation(camera.ViewportToWorld(new Vector3(area.Centre, depth)));
            camera.DrawOnce(quad, material, pose, layer: 0);
        }
    }
}
