/*
 * Answers from the runtime and the operating system. UniqueId and Locale are worked out on first
 * use and then kept in their backing fields, while memory and processor speed are read again on
 * each access. Clipboard only calls the two delegates, so until the window sets them, written text
 * is dropped.
 */
using System.ComponentModel;
using System.Diagnostics;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>The real machine. The clipboard belongs to the window, which lends its two operations.</summary>
public sealed class SystemDevice(IDataFolder dataFolder) : IDevice
{
    private const string IdPath = "device-id.txt";
    private const string LinuxTopSpeedPath = "/sys/devices/system/cpu/cpu0/cpufreq/cpuinfo_max_freq";

    public Func<string> ReadClipboard { get; set; } = () => "";

    public Action<string> WriteClipboard { get; set; } = _ => { };

    public string UniqueId => field ??= new TwinFile(dataFolder, IdPath).ReadOrMake(() => Guid.NewGuid().ToString("N"));

    public string Locale => field ??= SystemLocale.Read();

    /// <summary>
    /// Shifting by 20 divides by 1048576, so 8589934592 bytes give 8192. The runtime's figure
    /// respects a container's memory limit.
    /// </summary>
    public int MemoryMegabytes => (int)(GC.GetGCMemoryInfo().TotalAvailableMemoryBytes >> 20);

    public int ProcessorCount => Environment.ProcessorCount;

    /// <summary>
    /// Linux gives kilohertz, so 3600000 becomes 3600. TryParse accepts the line break at the end
    /// of the file.
    /// </summary>
    public int ProcessorMegahertz =>
        File.Exists(LinuxTopSpeedPath) && int.TryParse(File.ReadAllText(LinuxTopSpeedPath), out int kilohertz) ? kilohertz / 1000 : 0;

    public string Model => $"Desktop {RuntimeInformation.OSArchitecture}";

    public string OperatingSystem => RuntimeInformation.OSDescription;

    /// <summary>Everything the game asks for is answered on this machine, so a missing network must not stop it.</summary>
    public Reachability Reachability => Reachability.LocalNetwork;

    public string Clipboard
    {
        get => ReadClipboard();
        set => WriteClipboard(value);
    }

    public string? GetEnvironmentVariable(string name) => Environment.GetEnvironmentVariable(name);

    public bool OpenLink(Uri address)
    {
        try
        {
            // The shell picks the program for the address. Start may return null when no new
            // process began, and Dispose releases only the handle, not the browser.
            Process.Start(new ProcessStartInfo(address.AbsoluteUri) { UseShellExecute = true })?.Dispose();
            return true;
        }
        catch (Win32Exception exception)
        {
            Logger.Warning($"[Device] No browser could be started: {exception.Message}");
            return false;
        }
    }
}
