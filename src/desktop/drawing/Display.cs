using System.Diagnostics;

namespace Desktop;

/// <summary>Turns the world into the window's picture. It may be made before the window, to give the font a head start.</summary>
public sealed class Display : IDisposable
{
    private const int FramesUntilCalm = 5;

    /// <summary>Milliseconds, after which a frame has no time to spare.</summary>
    private const double MostInFrame = 11;

    private readonly SceneCover m_Cover = new();
    private readonly CanvasDrawer m_Canvases;
    private readonly GuiDrawer m_Gui = new();
    private readonly Action<Asset> m_Install;
    private (int Reloads, int Quality) m_ShadersMadeFor;
    private int m_Held;
    private int m_CalmFrames;
    private bool m_HasRoom;

    public Display()
    {
        (m_Canvases, m_Install) = (new CanvasDrawer(Scene, m_Cover), Scene.Install);
        Scene.PaintCanvas = m_Canvases.DrawInScene;
        Resources.GivingBackMemory += RenewMemory;
    }

    public SceneDrawer Scene { get; } = new();

    /// <summary>From now on the cameras of the current world draw here.</summary>
    public void Attach()
    {
        Camera.Painter = Paint;
        RenderTexture.Reader = Scene.ReadPixels;
        RenderTexture.Releaser = Scene.Release;
        ImageEffect.Copier = Scene.Copy;
    }

    /// <summary>One whole picture, between raylib's beginning and end of drawing.</summary>
    public void Draw()
    {
        m_Cover.BeginFrame();
        if (Screen.WantedScreenshot is var (path, scale))
        {
            Screen.WantedScreenshot = null;
            SaveScreenshot(path, scale);
        }

        long start = Stopwatch.GetTimestamp();
        Scene.BeginFrame();

        // Like all content, a changed shader shows at the next scene load.
        if (m_ShadersMadeFor != (Content.Reloads, Quality.Level))
        {
            m_ShadersMadeFor = (Content.Reloads, Quality.Level);
            Scene.ForgetChangedShaders();
            m_Canvases.ForgetChangedShaders();
        }

        ServeWorkshop();
        Camera.RenderAll();
        m_Canvases.EndFrame();
        Scene.EndFrame();
        m_Gui.Draw(Scene);
        if (GraphicsFacts.Current.DrawsWithProcessor)
        {
            KeepRoomForFrames(MostInFrame - Stopwatch.GetElapsedTime(start).TotalMilliseconds);
        }
    }

    public void Dispose()
    {
        Resources.GivingBackMemory -= RenewMemory;
        m_Gui.Dispose();
        m_Canvases.Dispose();
        Scene.Dispose();
    }

    private static void RenewMemory()
    {
        NativeHeap.GiveBackFreedMemory();
        if (World.Doors.Workshop is not { IsBusy: true })
        {
            MakeRoomForFrames();
        }
    }

    /// <summary>Without a graphics card the driver's own things lie in the program's memory.</summary>
    private static void MakeRoomForFrames()
    {
        if (GraphicsFacts.Current.DrawsWithProcessor)
        {
            Gl.ReleaseCompiler();
            NativeHeap.FetchMemoryForFrames(double.PositiveInfinity);
        }
    }

    /// <summary>What has been made lately took some of the memory that was there for frames. It comes back once all is calm again.</summary>
    private void KeepRoomForFrames(double spareMilliseconds)
    {
        int held = Scene.Meshes + Scene.Textures + m_Canvases.Sheets;
        (m_Held, m_CalmFrames, m_HasRoom) = (held, held == m_Held ? m_CalmFrames + 1 : 0, held == m_Held && m_HasRoom);
        if (!m_HasRoom && m_CalmFrames % FramesUntilCalm == FramesUntilCalm - 1 && spareMilliseconds > 1)
        {
            m_HasRoom = NativeHeap.FetchMemoryForFrames(spareMilliseconds);
        }
    }

    private unsafe void SaveScreenshot(string path, int scale)
    {
        var image = Scene.Photograph(scale);
        using var format = ".png".ToAnsiBuffer();
        int length;
        void* file = Raylib.ExportImageToMemory(image, format.AsPointer(), &length);
        Raylib.UnloadImage(image);
        if (file != null)
        {
            DataFolder.Replace(path, new ReadOnlySpan<byte>(file, length).ToArray());
            Raylib.MemFree(file);
        }
    }

    private void ServeWorkshop()
    {
        bool loading = World.Doors.Workshop is { Pace: WorkshopPace.Hurries, IsBusy: true };
        long start = Stopwatch.GetTimestamp();
        int milliseconds = World.Doors.Workshop?.Pace switch { WorkshopPace.Usual => 8, WorkshopPace.Hurries => 60, _ => 0 };
        while (Stopwatch.GetElapsedTime(start).TotalMilliseconds < milliseconds && World.Doors.Workshop!.WorkOnePiece(m_Install))
        {
        }

        if (loading && !World.Doors.Workshop!.IsBusy)
        {
            MakeRoomForFrames();
        }
    }

    private void Paint(Camera camera)
    {
        // A covered camera rehearses for what comes after the loading screen. Behind the shop, what stays unseen for long would be given
        // back, and have to be made again when the shop closes.
        bool shows = camera.IsCovered || !m_Cover.HidesSceneOf(camera) || Scene.HasJustSwept;
        ReadOnlySpan<Rect> panels = m_Cover.PanelsBefore(camera);
        bool isDrawn = shows && !camera.IsCovered && m_Cover.FadesOver(camera) && Scene.DrawAgain(camera, panels);
        if (shows && !isDrawn)
        {
            Scene.Draw(camera, panels);
        }

        if (!camera.IsCovered)
        {
            m_Canvases.Draw(camera);
        }
    }
}
