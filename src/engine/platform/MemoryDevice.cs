/*
 * Answers questions about the machine from settable properties and collections, so results do not
 * depend on the computer underneath, and opening a link only records it.
 */
namespace Engine;

/// <summary>A made-up machine whose every fact a test can set.</summary>
public sealed class MemoryDevice : IDevice
{
    public string UniqueId { get; set; } = "0123456789abcdef0123456789abcdef";

    public string Locale { get; set; } = "en_GB";

    public int MemoryMegabytes { get; set; } = 8192;

    public int ProcessorCount { get; set; } = 4;

    public int ProcessorMegahertz { get; set; } = 2400;

    public string Model { get; set; } = "Test bench";

    public string OperatingSystem { get; set; } = "None";

    public Reachability Reachability { get; set; } = Reachability.LocalNetwork;

    public string Clipboard { get; set; } = "";

    public List<string> OpenedLinks { get; } = [];

    public Dictionary<string, string> EnvironmentVariables { get; } = [];

    public string? GetEnvironmentVariable(string name) => EnvironmentVariables.GetValueOrDefault(name);

    public bool OpenLink(Uri address)
    {
        // AbsoluteUri is the escaped form, as in SystemDevice, so a blank in the path is recorded
        // as %20.
        OpenedLinks.Add(address.AbsoluteUri);
        return true;
    }
}
