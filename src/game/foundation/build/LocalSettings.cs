namespace Zimbler.Foundation;

/// <summary>
/// The player's own values for the build's game-info entries, and the only home of credentials. They come from
/// settings.json in the data folder, or from the environment, which wins: "analytics.locallog" is ZIMBLER_ANALYTICS_LOCALLOG.
/// </summary>
public static class LocalSettings
{
    public const string FileName = "settings.json";

    static LocalSettings() => World.OnReset(ForThisRun.Clear);

    /// <summary>What the command line has set. It wins over both.</summary>
    public static Dictionary<string, string> ForThisRun { get; } = [];

    public static void ApplyTo(BuildInfoData buildInfo)
    {
        foreach ((string key, object? value) in ReadFile())
        {
            buildInfo.SetValue(key, $"{value}");
        }

        foreach (GameInfoEntry entry in buildInfo.GameInfo)
        {
            entry.Value = ForThisRun.GetValueOrDefault(entry.Key)
                ?? Device.GetEnvironmentVariable("ZIMBLER_" + entry.Key.Replace('.', '_').ToUpperInvariant()) ?? entry.Value;
        }
    }

    private static Dictionary<string, object?> ReadFile()
    {
        var settings = JsonDictionary.ParseObject(DataFolder.ReadText(FileName) ?? "{}");
        if (settings == null)
        {
            // Without the parser's message, which could quote a password.
            Logger.Error($"[LocalSettings] {FileName} is not a JSON object and is ignored.");
        }

        return settings ?? [];
    }
}
