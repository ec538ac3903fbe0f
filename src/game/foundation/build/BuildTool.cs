namespace Zimbler.Foundation;

/// <summary>Loads and keeps the configuration that this build was made with.</summary>
public static class BuildTool
{
    private const string BuildInfoResource = "BuildInfo";
    private const string ManifestResource = "BuildInfoManifest";

    // Where build tools keep their configurations. It is in the data folder, so signing passwords are never shipped.
    private const string StoreFolder = "Heptarc/BuildInfo";

    private static BuildInfoData? s_BuildInfo;
    private static BuildInfoManifestData? s_Manifest;

    static BuildTool() => World.OnReset(() => (s_BuildInfo, s_Manifest) = (null, null));

    /// <summary>The shipped configuration with the player's own settings on top. Never nothing.</summary>
    public static BuildInfoData BuildInfo => s_BuildInfo ?? ReloadBuildInfo();

    public static BuildInfoManifestData? BuildInfoManifest => s_Manifest ?? ReloadBuildInfoManifest();

    public static BuildInfoData ReloadBuildInfo()
    {
        string? text = Resources.LoadText(BuildInfoResource);
        if (text == null)
        {
            Logger.Error($"[BuildTool] The resource {BuildInfoResource} is missing; using defaults.");
        }

        s_BuildInfo = Parse<BuildInfoData>(text, BuildInfoResource) ?? new BuildInfoData();
        LocalSettings.ApplyTo(s_BuildInfo);
        return s_BuildInfo;
    }

    public static BuildInfoManifestData? ReloadBuildInfoManifest() =>
        s_Manifest = Parse<BuildInfoManifestData>(Resources.LoadText(ManifestResource), ManifestResource);

    /// <summary>The text to ship as a resource: without signing data and with every credential empty.</summary>
    public static string SerializeBuildInfo(BuildInfoData buildInfo)
    {
        BuildInfoData shipped = FieldMapper.FromJson<BuildInfoData>(FieldMapper.ToJson(buildInfo));
        shipped.RemoveSecrets();
        return FieldMapper.ToJson(shipped, indented: true);
    }

    public static string SerializeBuildInfoManifest(BuildInfoManifestData manifest) => FieldMapper.ToJson(manifest, indented: true);

    public static BuildInfoData[] LoadAllBuildInfos() =>
        [.. DataFolder.List(StoreFolder).Where(path => path.EndsWith(".json")).Select(LoadStored).OfType<BuildInfoData>()];

    public static BuildInfoData? LoadBuildInfoById(string id) => LoadStored(StorePath(id));

    public static string GetFullPath(string id) => Path.Join(DataFolder.Location, StorePath(id));

    private static string StorePath(string id) => $"{StoreFolder}/{id}.json";

    private static BuildInfoData? LoadStored(string path) => Parse<BuildInfoData>(DataFolder.ReadText(path), path);

    private static T? Parse<T>(string? text, string source) where T : class
    {
        if (text == null)
        {
            return null;
        }

        if (FieldMapper.TryFromJson(text, out T? record, out string error))
        {
            return record;
        }

        Logger.Error($"[BuildTool] Cannot read {source}: {error}");
        return null;
    }
}
