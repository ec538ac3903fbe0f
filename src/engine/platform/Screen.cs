namespace Engine;

/// <summary>The size of what the player sees, in pixels. The window sets it; so can a test.</summary>
public static class Screen
{
    private const int DefaultWidth = 1280;
    private const int DefaultHeight = 720;

    static Screen() => World.OnReset(() =>
    {
        OrientationChanged = null;
        WantedScreenshot = null;
        SetSize(DefaultWidth, DefaultHeight);
    });

    public static event Action<ScreenOrientation>? OrientationChanged;

    public static int Width { get; private set; } = DefaultWidth;

    public static int Height { get; private set; } = DefaultHeight;

    /// <summary>A file in the data folder, and how many times the screen's size. The window saves its next picture so, and clears this.</summary>
    public static (string Path, int Scale)? WantedScreenshot { get; set; }

    /// <summary>The part that no notch or rounded corner hides: on a desktop, all of it.</summary>
    public static Rect SafeArea => new(0, 0, Width, Height);

    public static ScreenOrientation Orientation => Height > Width ? ScreenOrientation.Portrait : ScreenOrientation.Landscape;

    /// <summary>A minimised window reports no size; the last real one stays, so that nothing divides by zero.</summary>
    public static void SetSize(int width, int height)
    {
        if (width <= 0 || height <= 0)
        {
            return;
        }

        ScreenOrientation before = Orientation;
        (Width, Height) = (width, height);
        if (Orientation != before)
        {
            Callbacks.Guard(null, Orientation, static orientation => OrientationChanged?.Invoke(orientation));
        }
    }
}
