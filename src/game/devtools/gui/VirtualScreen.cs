namespace Zimbler.DevTools;

/// <summary>The screen in console units: as many across as asked for, but none smaller than a pixel.</summary>
public static class VirtualScreen
{
    private const int UsualWidth = 700;

    static VirtualScreen() => World.OnReset(() => ScaleWidth = UsualWidth);

    public static int ScaleWidth { get; set; } = UsualWidth;

    /// <summary>Pixels in a unit.</summary>
    public static float Scale => (float)Screen.Width / Width;

    public static int Width => Math.Min(Screen.Width, ScaleWidth);

    public static int Height => Screen.Height * Width / Screen.Width;

    public static Vector2 Size => Screen.SafeArea.Size / Scale;
}
