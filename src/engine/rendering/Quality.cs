namespace Engine;

/// <summary>How much the picture may cost: an index into <see cref="Names"/>.</summary>
public static class Quality
{
    public const int Low = 0;
    public const int Medium = 1;
    public const int High = 2;

    private static readonly float[] s_LongestShortSide = [480, 1080, float.PositiveInfinity];
    private static int s_Level = High;

    static Quality() => World.OnReset(() => s_Level = High);

    public static IReadOnlyList<string> Names { get; } = ["Low", "Medium", "High"];

    /// <summary>A level that does not exist becomes the nearest one that does.</summary>
    public static int Level
    {
        get => s_Level;
        set => s_Level = Math.Clamp(value, Low, High);
    }

    public static bool SmoothEdges => s_Level == High;

    /// <summary>How many pixels a camera draws to fill this many of the screen. Canvases are always drawn in full.</summary>
    public static Vector2 PictureSize(Vector2 pixels) => pixels * MathF.Min(1, s_LongestShortSide[s_Level] / MathF.Min(pixels.X, pixels.Y));
}
