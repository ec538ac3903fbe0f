using System.Runtime.InteropServices;

namespace Desktop;

/// <summary>The one window of the game, from opening to closing.</summary>
public sealed class Window : IDisposable
{
    // No display; no OpenGL, too old a one, or no fitting pixel format.
    private static readonly string[] s_Hopeless = ["GLFW: Failed to initialize", "GLFW: Error: 65542", "GLFW: Error: 65543", "GLFW: Error: 65545"];

    private readonly bool m_Paced;
    private int m_FramesPerSecond;
    private (Vector2 Position, int Width, int Height)? m_BeforeFullScreen;

    public Window((int Width, int Height)? size, bool paced)
    {
        NativeHeap.KeepFreedMemory();
        LeaveOneCoreToOthers();
        string? reason = null;
        using var listening = new RaylibWarnings(warning => EndIfHopeless(warning, reason ??= warning));
        Raylib.SetConfigFlags(ConfigFlags.ResizableWindow | ConfigFlags.AlwaysRunWindow | (paced ? ConfigFlags.VSyncHint : 0));
        var (width, height) = size ?? UsualSize;
        Raylib.InitWindow(width, height, "Zimbler");
        Raylib.SetExitKey(KeyboardKey.Null);
        Raylib.SetWindowMinSize(240, 240);
        m_Paced = paced;
        Pace(Application.UsualFrameRate);
        DescribeGraphics();
        if (size == null)
        {
            FitToMonitor();
        }
    }

    /// <summary>Until the monitor is known.</summary>
    public static (int Width, int Height) UsualSize => (1280, 720);

    public int Width => Math.Max(1, Raylib.GetScreenWidth());

    public int Height => Math.Max(1, Raylib.GetScreenHeight());

    public bool IsFocused => Raylib.IsWindowFocused();

    public bool IsMinimised => Raylib.IsWindowMinimized();

    public bool CloseRequested => Raylib.WindowShouldClose();

    public void Pace(int framesPerSecond)
    {
        if (m_Paced && m_FramesPerSecond != framesPerSecond)
        {
            Raylib.SetTargetFPS(m_FramesPerSecond = framesPerSecond);
        }
    }

    public void ToggleFullScreen()
    {
        if (m_BeforeFullScreen is var (position, width, height))
        {
            m_BeforeFullScreen = null;
            Raylib.ToggleFullscreen();
            Raylib.SetWindowSize(width, height);
            Raylib.SetWindowPosition((int)position.X, (int)position.Y);
        }
        else
        {
            // At the monitor's own size the video mode need not change.
            m_BeforeFullScreen = (Raylib.GetWindowPosition(), Width, Height);
            int monitor = Raylib.GetCurrentMonitor();
            int fullWidth = Raylib.GetMonitorWidth(monitor), fullHeight = Raylib.GetMonitorHeight(monitor);
            Raylib.SetWindowSize(fullWidth, fullHeight);
            Raylib.ToggleFullscreen();

            // Windows lets no window with a frame become that high, and raylib keeps the height from before.
            Raylib.SetWindowSize(fullWidth, fullHeight);
        }
    }

    public unsafe void SetIcon(Texture icon)
    {
        // An icon's rows run from the top.
        fixed (Colour32* pixels = icon.Paint().Chunk(icon.Width).Reverse().SelectMany(row => row).ToArray())
        {
            const PixelFormat Format = PixelFormat.UncompressedR8G8B8A8;
            Raylib.SetWindowIcon(new Image { Data = pixels, Width = icon.Width, Height = icon.Height, Mipmaps = 1, Format = Format });
        }
    }

    /// <summary>Saves what has been drawn in this frame as a PNG file.</summary>
    public unsafe void SavePicture(string path)
    {
        Rlgl.DrawRenderBatchActive();
        int width = Raylib.GetRenderWidth(), height = Raylib.GetRenderHeight();
        const PixelFormat Format = PixelFormat.UncompressedR8G8B8A8;
        var image = new Image { Data = Rlgl.ReadScreenPixels(width, height), Width = width, Height = height, Mipmaps = 1, Format = Format };
        Raylib.ImageFormat(ref image, PixelFormat.UncompressedR8G8B8);
        if (!Raylib.ExportImage(image, path))
        {
            Logger.Error($"[Window] The picture could not be saved as {path}.");
        }

        Raylib.UnloadImage(image);
    }

    public void Dispose() => Raylib.CloseWindow();

    /// <summary>
    /// Without a graphics card the driver fills each picture with all cores, and any program that takes one of them for a moment holds up
    /// the whole frame. With one fewer it is just as fast.
    /// </summary>
    private static void LeaveOneCoreToOthers()
    {
        if (OperatingSystem.IsLinux() && Environment.ProcessorCount > 2)
        {
            // .NET would only change its own copy of the environment, which the driver does not see.
            _ = SetEnvironment("LP_NUM_THREADS", $"{Environment.ProcessorCount - 1}", overwrite: 0);
        }
    }

    [DllImport("libc", EntryPoint = "setenv")]
    private static extern int SetEnvironment(string name, string value, int overwrite);

    /// <summary>Without a window raylib goes on as if it had one, and takes the process down without a word.</summary>
    private static void EndIfHopeless(string warning, string reason)
    {
        if (s_Hopeless.Any(start => warning.StartsWith(start, StringComparison.Ordinal)))
        {
            Logger.Error($"[Window] The game needs a display with OpenGL 3.3, and none could be opened ({reason}).");
            Environment.Exit(1);
        }
    }

    private static void DescribeGraphics()
    {
        int monitor = Raylib.GetCurrentMonitor();
        GraphicsFacts.Current = new GraphicsFacts
        {
            Name = Gl.Text(Gl.Renderer),
            Vendor = Gl.Text(Gl.Vendor),
            Version = Gl.Text(Gl.Version),
            ShaderLevel = Gl.Text(Gl.ShaderVersion),
            MaxTextureSize = Gl.Number(Gl.MaxTextureSize),
            MonitorWidth = Raylib.GetMonitorWidth(monitor),
            MonitorHeight = Raylib.GetMonitorHeight(monitor),
            RefreshRate = Raylib.GetMonitorRefreshRate(monitor) is > 0 and var hertz ? hertz : Application.UsualFrameRate,
            Dpi = (int)(Raylib.GetWindowScaleDPI().X * 96),
        };
    }

    private static void FitToMonitor()
    {
        int monitor = Raylib.GetCurrentMonitor();
        var room = new Vector2(Raylib.GetMonitorWidth(monitor), Raylib.GetMonitorHeight(monitor));
        if (room.X > 0 && room.Y > 0)
        {
            var size = new Vector2(16, 9) * MathF.Floor(MathF.Min(room.X / 16, room.Y / 9) * 0.8f);
            var corner = Raylib.GetMonitorPosition(monitor) + (room - size) / 2;
            Raylib.SetWindowSize((int)size.X, (int)size.Y);
            Raylib.SetWindowPosition((int)corner.X, (int)corner.Y);
        }
    }
}
