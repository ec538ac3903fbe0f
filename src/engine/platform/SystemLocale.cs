using System.Runtime.InteropServices;

namespace Engine;

/// <summary>Asks the system for the player's language. The game runs without culture data, so .NET does not know it.</summary>
internal static class SystemLocale
{
    private static readonly string[] s_Variables = ["LC_ALL", "LC_MESSAGES", "LANG"];

    public static string Read() => Normalise(OperatingSystem.IsWindows()
        ? ReadFromWindows()
        : s_Variables.Select(Environment.GetEnvironmentVariable).FirstOrDefault(value => !string.IsNullOrEmpty(value)));

    /// <summary>Turns "pt_BR.UTF-8", "pt-BR" and "zh-Hans-CN" into the form "ll_CC"; anything else is American English.</summary>
    public static string Normalise(string? name)
    {
        string[] parts = (name ?? "").Split('.', '@')[0].Split('_', '-');
        return parts[0].Length is 2 or 3 ? $"{parts[0].ToLowerInvariant()}_{parts[^1].ToUpperInvariant()}" : "en_US";
    }

    private static string ReadFromWindows()
    {
        var name = new char[85];
        int lengthWithEnd = GetUserDefaultLocaleName(name, name.Length);
        return new string(name, 0, Math.Max(0, lengthWithEnd - 1));
    }

    [DllImport("kernel32.dll", CharSet = CharSet.Unicode)]
    private static extern int GetUserDefaultLocaleName([Out] char[] name, int capacity);
}
