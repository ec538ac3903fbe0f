namespace Engine;

/// <summary>Facts about the machine.</summary>
public static class Device
{
    public static bool IsMobile => false;

    public static string Platform => "Desktop";

    /// <summary>A random text, made once and kept in the data folder.</summary>
    public static string UniqueId => World.Doors.Device.UniqueId;

    /// <summary>The player's language and country, as in "pt_BR".</summary>
    public static string Locale => World.Doors.Device.Locale;

    public static int MemoryMegabytes => World.Doors.Device.MemoryMegabytes;

    public static int ProcessorCount => World.Doors.Device.ProcessorCount;

    /// <summary>0 where the system does not tell.</summary>
    public static int ProcessorMegahertz => World.Doors.Device.ProcessorMegahertz;

    public static string Name => Environment.MachineName;

    public static string Model => World.Doors.Device.Model;

    public static string OperatingSystem => World.Doors.Device.OperatingSystem;

    public static string? GetEnvironmentVariable(string name) => World.Doors.Device.GetEnvironmentVariable(name);
}
