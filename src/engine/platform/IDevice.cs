namespace Engine;

/// <summary>The door to the machine that the game runs on.</summary>
public interface IDevice
{
    /// <inheritdoc cref="Device.UniqueId"/>
    string UniqueId { get; }

    /// <inheritdoc cref="Device.Locale"/>
    string Locale { get; }

    int MemoryMegabytes { get; }

    int ProcessorCount { get; }

    /// <inheritdoc cref="Device.ProcessorMegahertz"/>
    int ProcessorMegahertz { get; }

    string Model { get; }

    string OperatingSystem { get; }

    Reachability Reachability { get; }

    string Clipboard { get; set; }

    string? GetEnvironmentVariable(string name);

    /// <summary>Shows a web address that <see cref="Application.OpenLink"/> has already checked.</summary>
    bool OpenLink(Uri address);
}
