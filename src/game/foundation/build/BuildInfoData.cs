/*
 * Holds settings as a list of key and value texts, which the typed getters parse at each call.
 * They go through Parse and GetStringValue to Find, so a missing key and unreadable text both end
 * in a warning and a default. BuildTool loads the object, and LocalSettings then overwrites
 * entries through SetValue or directly.
 */
namespace Zimbler.Foundation;

/// <summary>A build's configuration: what the application is called, and keyed settings. Look-ups never fail, they warn.</summary>
public sealed class BuildInfoData
{
    public string Name = "Has no name";
    public string Id = "";
    public string AutoSetOnBranchName = "";
    public string ExportPath = "";
    public AppInfoData AppInfo = new();
    public List<GameInfoEntry> GameInfo = [];

    /// <summary>
    /// Func cannot declare an out parameter, so the TryParse methods need a delegate of their own.
    /// </summary>
    private delegate bool Parser<T>(string text, out T value);

    public string GetStringValue(string key)
    {
        GameInfoEntry? entry = Find(key);
        if (entry == null)
        {
            Logger.Warning($"Has no key[{key}]");
        }

        return entry?.Value ?? "";
    }

    public int GetIntValue(string key) => Parse<int>(key, int.TryParse, "integer");

    public float GetFloatValue(string key) => Parse<float>(key, float.TryParse, "float");

    public bool GetBoolValue(string key) => Parse<bool>(key, bool.TryParse, "bool");

    public T GetEnumValue<T>(string key) where T : struct, Enum =>
        Parse(key, (string text, out T value) => Enum.TryParse(text, ignoreCase: true, out value), "enum");

    public void SetValue(string key, string value)
    {
        if (Find(key) is { } entry)
        {
            entry.Value = value;
        }
        else
        {
            GameInfo.Add(new GameInfoEntry { Key = key, Value = value });
        }
    }

    internal void RemoveSecrets()
    {
        AppInfo.AndroidKeystoreName = AppInfo.AndroidKeystorePass = "";
        AppInfo.AndroidKeyaliasName = AppInfo.AndroidKeyaliasPassword = "";
        // Entries keep their keys, because LocalSettings consults the environment only for keys
        // that are in GameInfo. The change is made in place, so SerializeBuildInfo calls this on a
        // copy.
        foreach (GameInfoEntry entry in GameInfo.Where(entry => GameInfoKeys.Credentials.Contains(entry.Key)))
        {
            entry.Value = "";
        }
    }

    /// <summary>
    /// Keys match exactly, case included. Of duplicates the first one counts, for reading and for
    /// SetValue.
    /// </summary>
    private GameInfoEntry? Find(string key) => GameInfo.Find(entry => entry.Key == key);

    private T Parse<T>(string key, Parser<T> parser, string kind)
    {
        // A failed TryParse leaves the default in value: "abc" read as an integer warns and gives
        // 0.
        if (!parser(GetStringValue(key), out T value))
        {
            Logger.Warning($"GetValueWarning[{key}]: Could not parse string to {kind}");
        }

        return value;
    }
}
