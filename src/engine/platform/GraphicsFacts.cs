namespace Engine;

/// <summary>The graphics card and the monitor, as the window found them when it opened. Without one, nothing is known.</summary>
public sealed record GraphicsFacts
{
    public static GraphicsFacts Current { get; set; } = new();

    public string? Name { get; init; }

    /// <summary>Whether there is no card, and the driver draws with the processor's cores.</summary>
    public bool DrawsWithProcessor => Name?.Contains("llvmpipe") == true;

    public string? Vendor { get; init; }

    public string? Version { get; init; }

    public string? ShaderLevel { get; init; }

    public int? MaxTextureSize { get; init; }

    public int? MonitorWidth { get; init; }

    public int? MonitorHeight { get; init; }

    public int? Dpi { get; init; }

    public int RefreshRate { get; init; } = Application.UsualFrameRate;
}
