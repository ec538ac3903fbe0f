namespace Engine;

/// <summary>How much the picture may cost: an index into <see cref="Names"/>.</summary>
public static class Quality
{
    public const int Low = 0;
    public const int Medium = 1;
    public const int High = 2;

    private static int s_Level = High;

    static Quality() => World.OnReset(() => s_Level = High);

    public static IReadOnlyList<string> Names { get; } = ["Low", "Medium", "High"];

    /// <summary>A level that does not exist becomes the nearest one that does.</summary>
    public static int Level
    {
        get => s_Level;
        set => s_Level = Math.Clamp(value, Low, High);
    }
}
