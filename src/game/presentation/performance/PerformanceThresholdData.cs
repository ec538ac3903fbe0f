namespace Zimbler.Presentation;

/// <summary>The quality that an object needs to be worth its cost.</summary>
public sealed class PerformanceThresholdData
{
    public int minimumLevel;

    /// <summary>Kept for content that names it; nothing reads it.</summary>
    public bool iPhone = true;

    /// <summary>Whether the object is allowed at all.</summary>
    public bool android = true;

    public bool IsBelowThreshold => !android || Quality.Level < minimumLevel;
}
