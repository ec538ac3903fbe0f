namespace Zimbler.Foundation;

/// <summary>A toolbox of small operations. This file has those that ask the system.</summary>
public static partial class QzUtils
{
    /// <summary>The player's locale, as in "pt_BR"; empty when the system cannot tell.</summary>
    public static string GetLanguageCode()
    {
        try
        {
            return Device.Locale;
        }
        catch (Exception error)
        {
            Logger.Warning($"[QzUtils] The device's language is unknown: {error.Message}");
            return "";
        }
    }

    /// <summary>Ignores letter case; an unknown name changes nothing.</summary>
    public static void SetQualityLevelByName(string name)
    {
        int level = Quality.Names.ToList().FindIndex(each => each.Equals(name, StringComparison.OrdinalIgnoreCase));
        if (level >= 0)
        {
            Quality.Level = level;
        }
    }

    public static void OpenAppStore(string appId) => Application.OpenLink(
        BuildTool.BuildInfo.GetStringValue(GameInfoKeys.AppStoreIOSAddress)
        + $"/WebObjects/MZStore.woa/wa/viewSoftware?id={Uri.EscapeDataString(appId)}&mt=8");

    public static void LogArray<T>(T[] array) => Logger.Info($"ArrayData: ({string.Join(", ", array)})");

    public static void LogDictionary<TKey, TValue>(IDictionary<TKey, TValue> map) => Logger.Info(string.Join('\n', map));
}
