using System.Runtime.InteropServices;

namespace Desktop;

// The window itself has no smoothed edges, so that the lower qualities do not pay for them. Whatever needs them, or
// effects, or fewer pixels, is drawn aside and copied.
public sealed partial class SceneDrawer
{
    /// <summary>For how many frames a picture may stand for what its camera sees.</summary>
    private const int FramesKept = 8;

    /// <summary>Keeping one takes time, and the first picture of all is waited for.</summary>
    private const int PicturesUntilStill = 2;

    private static readonly ShaderProperty s_MainTexture = "_MainTex";
    private static readonly ShaderProperty s_DepthRange = "_DepthRange";

    private readonly Material m_PlainCopy = new() { Shader = "Hidden/Copy" };
    private readonly Material m_KeepDepth = new() { Shader = "Hidden/KeepDepth" };
    private readonly Material m_KeepSmoothDepth = new() { Shader = "Hidden/KeepSmoothDepth" };
    private readonly ShaderValues m_CopyValues = new();
    private readonly RenderTexture m_Press = new() { Name = "Press", Width = PrintSheet.MostShared, Height = PrintSheet.MostShared };
    private readonly List<Rect> m_KeptHidden = new(16);
    private readonly RenderTexture m_Still = new() { Name = "Still" };
    private (Camera? Camera, Rect Window, int Pictures) m_StillOf;
    private (Camera? Camera, Rect Window, int Frame) m_Kept;
    private Camera? m_Developing;
    private (Matrix4x4 Projection, Matrix4x4 View) m_ScreenMatrices;

    // The framebuffer that stands for the screen in this frame; 0 is the window's own.
    private uint m_Screen;

    /// <summary>Off: no smoothed edges at any quality.</summary>
    public bool Smoothing { get; set; } = true;

    /// <summary>How many times the window's size is being drawn: 1, except for a screenshot.</summary>
    public int Enlargement { get; private set; } = 1;

    /// <summary>Whether one unit of a canvas's pixels is one pixel of the picture.</summary>
    public bool IsToScale => Enlargement == 1 && Raylib.GetRenderWidth() == Raylib.GetScreenWidth();

    // Without a graphics card they would hold up a boot, and its first picture most of all.
    private bool SmoothEdges => Smoothing && Quality.SmoothEdges
        && !(GraphicsFacts.Current.DrawsWithProcessor && World.Doors.Workshop is { Pace: not WorkshopPace.Usual });

    private Rect WholeWindow => new(0, 0, Raylib.GetRenderWidth() * Enlargement, Raylib.GetRenderHeight() * Enlargement);

    /// <summary>
    /// Shows what a camera saw a moment ago, and answers whether that is at hand. Without a graphics card a screen that opens would
    /// otherwise stutter, for it is drawn from scratch while the scene still shows through.
    /// </summary>
    public bool DrawAgain(Camera camera, ReadOnlySpan<Rect> hidden)
    {
        bool kept = GraphicsFacts.Current.DrawsWithProcessor && m_Kept.Camera == camera && m_Kept.Window == WholeWindow
            && m_Frame - m_Kept.Frame < FramesKept && hidden.SequenceEqual(CollectionsMarshal.AsSpan(m_KeptHidden));
        if (kept)
        {
            Rlgl.DrawRenderBatchActive();
            Develop(camera);
        }

        return kept;
    }

    /// <summary>To be called when the last canvas is drawn.</summary>
    public void EndFrame()
    {
        if (m_Screen != 0)
        {
            Rlgl.DrawRenderBatchActive();
            var picture = Camera.ScreenDarkroom.Picture;
            Gl.CopyColour(m_Screen, m_Textures[picture].Surface.Id, picture.Width, picture.Height);
            m_Screen = 0;
            Copy(picture, null, null);
        }
    }

    /// <inheritdoc cref="ImageEffect.Copy"/>
    public void Copy(Texture source, RenderTexture? destination, Material? material)
    {
        var rect = m_Developing != null && destination == m_Developing.Target ? PixelsOf(m_Developing)
            : destination != null ? new Rect(0, 0, destination.Width, destination.Height)
            : WholeWindow;
        if (material == null && source is RenderTexture && Quality.Level == Quality.Low)
        {
            // The driver's own copy costs the processor less than a shader, but cannot reach a smooth surface.
            Rlgl.DrawRenderBatchActive();
            Gl.StretchColour(m_Textures[source].Surface.Id, source.Width, source.Height, FramebufferOf(destination), rect);
            ReturnToScreen();
            return;
        }

        m_CopyValues.SetTexture(s_MainTexture, source);
        BeginCopy(destination, rect, material != null ? material : m_PlainCopy);
        EndCopy();
    }

    /// <summary>Draws all cameras aside, at a multiple of the window's size. The caller unloads the image.</summary>
    public Image Photograph(int enlargement)
    {
        Rlgl.DrawRenderBatchActive();
        Enlargement = enlargement;
        var film = new RenderTexture { Name = "Screenshot", Width = (int)WholeWindow.Width, Height = (int)WholeWindow.Height };
        m_Screen = m_Textures[film].Surface.WithDepth().Id;
        ReturnToScreen();
        Camera.RenderAll();
        Rlgl.DrawRenderBatchActive();
        var image = Raylib.LoadImageFromTexture(m_Textures[film].Pixels);
        (Enlargement, m_Screen) = (1, 0);
        Release(film);
        Raylib.ImageFormat(ref image, PixelFormat.UncompressedR8G8B8);
        Raylib.ImageFlipVertical(ref image);
        return image;
    }

    public Texture2D OnCard(Texture texture) => m_Textures[texture].Pixels;

    public void Release(RenderTexture texture)
    {
        m_Textures.Forget(texture);
        ReturnToScreen();
    }

    /// <summary>Until <see cref="EndPrint"/>, shapes are drawn aside, and measured in the pixels of their print.</summary>
    public void BeginPrint(PrintSheet.Place place)
    {
        Rlgl.DrawRenderBatchActive();
        m_ScreenMatrices = (Rlgl.GetMatrixProjection(), Rlgl.GetMatrixModelview());
        (Vector2 size, Vector2 whole) = (place.Pixels.Size, place.WithMargin.Size);
        m_Press.Resize(Math.Max((int)whole.X, m_Press.Width), Math.Max((int)whole.Y, m_Press.Height));
        Aim(FramebufferOf(m_Press), Rect.FromMinMax(place.Pixels.Min - place.WithMargin.Min, place.Pixels.Max - place.WithMargin.Min));
        Clear(default, CameraClear.Colour, Rect.FromMinMax(Vector2.Zero, whole));
        Rlgl.SetMatrixProjection(Matrix4x4.Transpose(Matrix4x4.CreateOrthographicOffCenter(0, size.X, 0, size.Y, -1, 1)));
        Rlgl.SetMatrixModelView(Matrix4x4.Identity);

        // The colours end up multiplied by their own opacity.
        Rlgl.SetBlendFactorsSeparate(Rlgl.SRC_ALPHA, Rlgl.ONE_MINUS_SRC_ALPHA, Rlgl.ONE, Rlgl.ONE_MINUS_SRC_ALPHA, Rlgl.FUNC_ADD, Rlgl.FUNC_ADD);
        Rlgl.SetBlendMode(BlendMode.CustomSeparate);
        Rlgl.DisableBackfaceCulling();
    }

    /// <summary>
    /// Copies the print to its place. Had it been drawn there, the software driver would take the whole sheet for unfinished for good, and
    /// wait for all cores whenever something is copied from it.
    /// </summary>
    public void EndPrint(PrintSheet.Place place)
    {
        Raylib.EndShaderMode();
        Gl.CopyToTexture(place.Sheet.Texture, place.WithMargin);
        Rlgl.SetBlendMode(BlendMode.Alpha);
        Rlgl.EnableBackfaceCulling();
        Rlgl.SetMatrixProjection(m_ScreenMatrices.Projection);
        Rlgl.SetMatrixModelView(m_ScreenMatrices.View);
        ReturnToScreen();
    }

    private Rect PixelsOf(Camera camera)
    {
        if (camera.FillsTarget && camera.Target == null)
        {
            return WholeWindow;
        }

        // A dense display has more pixels than the window has units.
        float density = camera.Target != null ? 1 : WholeWindow.Width / (float)Math.Max(1, Raylib.GetScreenWidth());
        return Rect.FromMinMax(camera.PixelRect.Min * density, camera.PixelRect.Max * density);
    }

    /// <summary>
    /// Models in panels lie between sprites; for their edges' sake the whole frame is drawn smoothly while there are any. It takes the
    /// same pixels as the picture of the camera that fills it, which is finished when it is copied there.
    /// </summary>
    private void ChooseScreen()
    {
        m_Screen = 0;
        if (SmoothEdges && Camera.AnyDrawsOverScreen)
        {
            var picture = Camera.ScreenDarkroom.Picture;
            picture.Resize(Raylib.GetRenderWidth(), Raylib.GetRenderHeight());
            m_Screen = m_Textures[picture].SmoothSurface.Id;
            ReturnToScreen();
        }

        // Without a graphics card it takes a millisecond.
        if (!Camera.AnyFillsScreen)
        {
            Raylib.ClearBackground(Color.Black);
        }
    }

    private bool IsDrawnAside(Camera camera) =>
        camera.HasEffects || camera.Target == null && camera.Clear == CameraClear.Colour && !m_List.Batches.IsEmpty
        && (SmoothEdges || Quality.PictureSize(PixelsOf(camera).Size) != PixelsOf(camera).Size);

    private void DrawAside(Camera camera, ReadOnlySpan<Rect> hidden)
    {
        Rlgl.DrawRenderBatchActive();
        var darkroom = camera.Darkroom;
        darkroom.Prepare(camera, PixelsOf(camera).Size);
        var picture = m_Textures[darkroom.Picture];
        var rect = new Rect(0, 0, darkroom.Picture.Width, darkroom.Picture.Height);
        bool smooth = SmoothEdges && camera.Target == null;
        var surface = smooth ? picture.SmoothSurface : picture.Surface.WithDepth();
        bool keepsDepth = camera.KeepsDepth && camera.HasEffects;

        Aim(surface.Id, rect);
        Clear(camera.ClearColour, CameraClear.Colour, within: null);
        Hide(hidden, PixelsOf(camera), rect.Size);
        DrawBatches(camera, marksOutlined: keepsDepth, depthIsClear: true);
        if (smooth)
        {
            Gl.CopyColour(surface.Id, picture.Surface.Id, darkroom.Picture.Width, darkroom.Picture.Height);
        }

        if (keepsDepth)
        {
            m_CopyValues.SetVector(s_DepthRange, new Vector4(camera.Near, camera.Far, camera.Orthographic ? 1 : 0, 0));
            BeginCopy(darkroom.Depth, rect, smooth ? m_KeepSmoothDepth : m_KeepDepth);
            Rlgl.ActiveTextureSlot(0);
            if (smooth)
            {
                Gl.BindSampledTexture(surface.Depth);
            }
            else
            {
                Rlgl.EnableTexture(surface.Depth);
            }

            EndCopy();
        }

        m_Kept = (camera, WholeWindow, m_Frame);
        m_KeptHidden.Clear();
        m_KeptHidden.AddRange(hidden);
        Develop(camera);
    }

    /// <summary>Marks parts of the window as taken by something that is nearer than all else.</summary>
    /// <param name="shown">What the picture shows of the window.</param>
    private void Hide(ReadOnlySpan<Rect> parts, Rect shown, Vector2 picture)
    {
        if (parts.IsEmpty || !IsToScale)
        {
            return;
        }

        // A little less: near its borders a smaller picture shows what lies beyond them, and so do the effects of a camera.
        var margin = new Vector2(8f);
        Vector2 scale = picture / shown.Size;
        Gl.SetClearedDepth(0f);
        foreach (Rect part in parts)
        {
            Clear(default, CameraClear.Depth, Rect.FromMinMax((part.Min + margin - shown.Min) * scale, (part.Max - margin - shown.Min) * scale));
        }

        Gl.SetClearedDepth(1f);
    }

    /// <summary>Answers whether there is a picture yet of a camera that sees nothing move.</summary>
    private bool ShowStill(Camera camera)
    {
        if (m_StillOf.Camera != camera || m_StillOf.Window != WholeWindow)
        {
            m_StillOf = (camera, WholeWindow, 0);
        }

        if (m_StillOf.Pictures < PicturesUntilStill)
        {
            return false;
        }

        Copy(m_Still, null, null);
        return true;
    }

    private void KeepStill()
    {
        if (++m_StillOf.Pictures == PicturesUntilStill)
        {
            Rlgl.DrawRenderBatchActive();
            m_Still.Resize((int)WholeWindow.Width, (int)WholeWindow.Height);
            Gl.CopyColour(m_Screen, m_Textures[m_Still].Surface.Id, m_Still.Width, m_Still.Height);
            ReturnToScreen();
        }
    }

    private void Develop(Camera camera)
    {
        m_Developing = camera;
        try
        {
            camera.Darkroom.Develop(camera);
        }
        finally
        {
            m_Developing = null;
            ReturnToScreen();
        }
    }

    private void BeginCopy(RenderTexture? destination, Rect rect, Material material)
    {
        Rlgl.DrawRenderBatchActive();
        Aim(FramebufferOf(destination), rect);
        m_Textures.Release();
        var shader = ShaderNamed(material.Shader);
        shader.Use();
        shader.SetValues(m_CopyValues, material.Values, m_Textures);
    }

    private void EndCopy()
    {
        Rlgl.DisableColorBlend();
        Rlgl.DisableBackfaceCulling();
        m_Meshes[QuadMesh.Shared].Draw(m_InstanceBuffer, 0, 1);
        DrawCalls++;
        Rlgl.EnableColorBlend();
        RestoreState();
        ReturnToScreen();
    }

    private uint FramebufferOf(RenderTexture? target) => target != null ? m_Textures[target].Surface.Id : m_Screen;

    private void ReturnToScreen() => Aim(m_Screen, WholeWindow);

    private static void Aim(uint framebuffer, Rect rect)
    {
        Rlgl.EnableFramebuffer(framebuffer);
        Rlgl.Viewport((int)rect.X, (int)rect.Y, (int)rect.Width, (int)rect.Height);
    }
}
