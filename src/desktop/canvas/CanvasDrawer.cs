using System.Runtime.InteropServices;

namespace Desktop;

/// <summary>Draws the canvases of a camera over its picture. It may be made before the window, to give the font a head start.</summary>
internal sealed class CanvasDrawer : IDisposable
{
    private const float SmallestScale = 1e-3f;

    private readonly Task<SdfFont> m_Font = Task.Run(() => new SdfFont());
    private readonly List<CanvasItem> m_InScene = new(64);
    private readonly List<Drawable> m_Figure = new(32);
    private readonly SceneDrawer m_Models;
    private readonly SceneCover m_Cover;
    private readonly GraphicPrints m_Prints;
    private SpriteDrawer? m_Sprites;
    private TextDrawer? m_Texts;

    public CanvasDrawer(SceneDrawer models, SceneCover cover)
    {
        m_Models = models;
        m_Cover = cover;
        m_Prints = new GraphicPrints(models, this);
    }

    /// <inheritdoc cref="GraphicPrints.Sheets"/>
    public int Sheets => m_Prints.Sheets;

    public SpriteDrawer Sprites => m_Sprites ??= new SpriteDrawer();

    public void Draw(Camera camera)
    {
        if (camera.Target != null)
        {
            return;
        }

        foreach (var (canvas, items) in m_Cover.Shown)
        {
            if (canvas.Camera == camera)
            {
                DrawItems(camera, items);
            }
        }
    }

    public void EndFrame() => m_Prints.EndFrame();

    public void DrawInScene(Canvas canvas, Camera camera)
    {
        // Edges are softened by the pixel, so the canvas is drawn at the size that it has on the screen and then laid into the scene.
        var toPixels = Matrix3x2.CreateScale(canvas.PixelsPerUnitFor(camera));
        Matrix4x4 toWorld = Matrix4x4.CreateScale(1f / toPixels.M11, 1f / toPixels.M11, 0f) * canvas.Transform.LocalToWorld;
        Matrix4x4 flat = Rlgl.GetMatrixProjection();
        Rlgl.SetMatrixProjection(Matrix4x4.Transpose(toWorld * camera.View * camera.Projection));
        Matrix4x4 density = Rlgl.GetMatrixModelview();
        Rlgl.SetMatrixModelView(Matrix4x4.Identity);

        canvas.Collect(m_InScene);
        foreach (CanvasItem item in m_InScene)
        {
            if (item.Source is Graphic graphic && graphic.Alpha * item.Alpha > 0f)
            {
                Paint(graphic, item.Area, graphic.Colour.WithAlpha(graphic.Alpha * item.Alpha), item.ToScreen * toPixels);
            }
        }

        Raylib.EndShaderMode();
        Rlgl.SetMatrixProjection(flat);
        Rlgl.SetMatrixModelView(density);
    }

    /// <summary>Shapes a graphic anew.</summary>
    public void Paint(Graphic graphic, Rect area, Colour colour, in Matrix3x2 toPixels)
    {
        if (Quads.PixelsPerUnit(toPixels) < SmallestScale)
        {
            return;
        }

        // A mirrored element shows its back.
        Rlgl.DisableBackfaceCulling();
        if (graphic is CanvasImage image)
        {
            Sprites.Draw(image.Sprite, area, colour, toPixels, image.Fill, image.FillDirection);
        }
        else if (graphic is Label label)
        {
            (m_Texts ??= new TextDrawer(m_Font.Result, Sprites)).Draw(label, area, colour, toPixels);
        }
    }

    public void ForgetChangedShaders()
    {
        // The sprites may have been read anew, too.
        m_Prints.Dispose();
        if (m_Sprites is { IsStale: true } || m_Texts is { IsStale: true })
        {
            Dispose();
        }
    }

    /// <summary>What it gives back is made anew if it draws again.</summary>
    public void Dispose()
    {
        m_Prints.Dispose();
        m_Sprites?.Dispose();
        m_Texts?.Dispose();
        (m_Sprites, m_Texts) = (null, null);
    }

    private void Clip(Rect? pixels)
    {
        Raylib.EndScissorMode();
        if (pixels is { } clip)
        {
            // The library counts from the window's top, however large the picture is.
            clip = Rect.FromMinMax(clip.Min * m_Models.Enlargement, clip.Max * m_Models.Enlargement);
            Raylib.BeginScissorMode((int)clip.X, Screen.Height - (int)clip.Max.Y, (int)clip.Max.X - (int)clip.X, (int)clip.Max.Y - (int)clip.Y);
        }
    }

    // Outlines and shadows reach beyond an element's rectangle, but not by this much.
    private static bool IsFarOutside(in CanvasItem item)
    {
        var reach = new Vector2(64f);
        Rect drawn = Rect.FromMinMax(item.Area.Min - reach, item.Area.Max + reach).Transformed(item.ToScreen);
        return item.Clip?.Intersection(drawn) is { Width: 0f } or { Height: 0f };
    }

    private void DrawItems(Camera camera, List<CanvasItem> items)
    {
        // The library counts pixels from the top.
        var flip = new Matrix3x2(1f, 0f, 0f, -1f, 0f, Screen.Height);
        Rect? clip = null;
        foreach (CanvasItem item in items)
        {
            if (item.Clip != clip)
            {
                DrawFigure(camera);
                Clip(clip = item.Clip);
            }

            if (item.Source is Drawable model && item.Alpha > 0f)
            {
                m_Figure.Add(model);
            }
            else if (item.Source is Graphic graphic && graphic.Alpha * item.Alpha > 0f && !IsFarOutside(item))
            {
                DrawFigure(camera);
                DrawGraphic(graphic, item.Area, graphic.Colour.WithAlpha(graphic.Alpha * item.Alpha), item.ToScreen * flip);
            }
        }

        DrawFigure(camera);
        Clip(null);
        Raylib.EndShaderMode();
        Rlgl.SetBlendMode(BlendMode.Alpha);
        Rlgl.EnableBackfaceCulling();
    }

    private void DrawGraphic(Graphic graphic, Rect area, Colour colour, in Matrix3x2 toPixels)
    {
        bool mayCopy = GraphicsFacts.Current.DrawsWithProcessor && m_Models.IsToScale && Quads.PixelsPerUnit(toPixels) >= SmallestScale;
        if (!mayCopy || !m_Prints.Draw(graphic, area, colour, toPixels))
        {
            Rlgl.SetBlendMode(BlendMode.Alpha);
            Paint(graphic, area, colour, toPixels);
        }
    }

    /// <summary>Models that follow each other are parts of one figure: they share their depth, and take fewer draw calls when drawn at once.</summary>
    private void DrawFigure(Camera camera)
    {
        if (m_Figure.Count > 0)
        {
            Raylib.EndShaderMode();
            Rlgl.SetBlendMode(BlendMode.Alpha);
            m_Models.Draw(camera, CollectionsMarshal.AsSpan(m_Figure));
            m_Figure.Clear();
        }
    }
}
