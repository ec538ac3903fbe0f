/*
 * Chooses the bundle server, builds the addresses and headers for it, and fetches the manifest
 * that the loads wait for. Initialize stores the choice and starts LoadAssetBundleManifest, which
 * asks the server if ManifestLoadStep still allows it and otherwise turns to the local copy.
 * Giving AssetBundleManifestObject a value replays the calls that HasManifestFor has stored.
 * RemapVariantName uses the manifest's list of variants to turn a requested name into the one to
 * load. The manager has to be started, and the server's credential filled in, before Initialize is
 * called.
 */
using System.Text;
using System.Text.Json;

namespace Zimbler.Loading;

// Which server there is, where things lie on it, and the manifest that says what it has.
public sealed partial class AssetBundleManager
{
    /// <summary>
    /// Lies behind any index into ActiveVariants, so MinBy settles on an inactive variant only when
    /// no candidate is active.
    /// </summary>
    private const int InactiveVariantRank = int.MaxValue - 1;

    // Short enough for the local copy to come before the boot gives up.
    private static readonly HttpLimits s_ManifestLimits = new(Total: 5f);

    private readonly List<Action> m_LoadAssetBacklog = [];
    private ServerType m_ServerType;
    /// <summary>
    /// Either empty, which means no server, or a base address that ends in the platform folder and
    /// a slash. File names are appended to it directly, so the slash must stay.
    /// </summary>
    private string m_RemoteServerURL = "";
    private Dictionary<string, string>? m_RemoteServerHeaders;
    private HttpRequest? m_ManifestRequest;
    /// <summary>
    /// Stays null until a lookup finds a manifest; names that are looked up before then come back
    /// unchanged.
    /// </summary>
    private string[]? m_CachedBundlesWithVariant;

    public enum ServerType
    {
        NoServer,
        LocalServer,
        LiveServer,
        OTAServer,
    }

    public enum ManifestLoadSteps
    {
        Server,
        LocalCache,
        StreamingAssets,
    }

    public AssetBundleServerCredential CDNServer { get; set; } = new();

    public AssetBundleServerCredential OTAServer { get; set; } = new();

    /// <summary>Never goes back to the server: once the local copy was used, it is for the rest of the run.</summary>
    public ManifestLoadSteps ManifestLoadStep { get; private set; }

    /// <summary>The variants to prefer, best first.</summary>
    public string[] ActiveVariants { get; set; } = [];

    public bool HasServer => m_RemoteServerURL.Length > 0;

    /// <summary>None until it has arrived. Its arrival runs the loads that were asked for before.</summary>
    public NimbralManifest? AssetBundleManifestObject
    {
        get;
        set
        {
            // Has to be set before the replay, or each replayed load would find no manifest and be
            // stored again.
            field = value;
            if (value != null)
            {
                // The replay runs over a copy and the list is emptied first, so a load that
                // changes the backlog cannot disturb the loop.
                List<Action> backlog = [.. m_LoadAssetBacklog];
                m_LoadAssetBacklog.Clear();
                backlog.ForEach(load => load());
            }
        }
    }

    public static string GetSourceAssetBundleURL(string absolutePath) => $"{absolutePath.TrimEnd('/')}/{Utility.GetPlatformForAssetBundles()}/";

    public static string GetStreamingAssetsPath() => $"file://{LocalBundles.Location}";

    public static string GetSourceAssetBundleDirectory(string relativePath) => $"{GetStreamingAssetsPath()}/{relativePath}";

    /// <summary>
    /// Builds the value of an HTTP Basic header: "a" and "b" are joined to "a:b" and give "Basic
    /// YTpi". The receiver splits at the first colon, so a username cannot contain one.
    /// </summary>
    public static string GetRequestHeaderAuthentication(string username, string password) =>
        $"Basic {Convert.ToBase64String(Encoding.Latin1.GetBytes($"{username}:{password}"))}";

    public void Initialize(bool useOfflineManifest) => Initialize(m_ServerType, useOfflineManifest);

    /// <summary>Chooses the server and asks for the manifest.</summary>
    public void Initialize(ServerType serverType, bool useOfflineManifest)
    {
        // Type and step are stored before the check below, so they hold even if the manager has
        // not been started. The overload without a server type uses the stored one.
        m_ServerType = serverType;
        ManifestLoadStep = useOfflineManifest ? ManifestLoadSteps.StreamingAssets : ManifestLoadStep;
        if (!m_ManagerStarted)
        {
            Log(LogType.Error, "AssetBundleManager has not been started yet. Make sure AssetBundleManager.Start is called before AssetBundleManager.Initialize");
            return;
        }

        // NoServer leaves the address alone; if none was set, HasServer is false and the manifest
        // comes from the local copy. A value outside the enum returns without starting a manifest
        // load.
        switch (serverType)
        {
            case ServerType.NoServer: break;
            case ServerType.LocalServer: SetDevelopmentAssetBundleServer(); break;
            case ServerType.LiveServer: SetServer(CDNServer); break;
            case ServerType.OTAServer: SetServer(OTAServer); break;
            default: return;
        }

        Log(LogType.Info, "Simulation Mode: Disabled");
        AssetBundleInterface.SyncAssetBundleData();
        StartRoutine(LoadAssetBundleManifest());
    }

    public void SetDevelopmentAssetBundleServer()
    {
        // A missing or blank text leaves the address as it was, and Initialize still goes on to
        // load a manifest.
        if (Resources.LoadText("AssetBundleServerURL")?.Trim() is { Length: > 0 } url)
        {
            m_RemoteServerURL = GetSourceAssetBundleURL(url);
        }
        else
        {
            Log(LogType.Error, "Development Server URL could not be found.");
        }
    }

    /// <summary>The full name of the best variant of a bundle, or the name itself if it has none.</summary>
    public string RemapVariantName(string assetBundleName)
    {
        m_CachedBundlesWithVariant ??= AssetBundleManifestObject?.BundlesWithVariants;
        // A name that is already a listed variant is kept, even if a better variant is active.
        if (m_CachedBundlesWithVariant == null || m_CachedBundlesWithVariant.Contains(assetBundleName))
        {
            return assetBundleName;
        }

        string baseName = assetBundleName.Split('.')[0];
        // With "ui.sd" and "ui.hd" listed and "hd" active, "ui" gives ranks of InactiveVariantRank
        // and 0, so "ui.hd" is chosen. With nothing active the two tie, MinBy takes the first,
        // "ui.sd", and the warning follows. Without candidates the result is null.
        string? chosen = m_CachedBundlesWithVariant.Where(candidate => candidate.Split('.')[0] == baseName).MinBy(Rank);
        if (chosen != null && Rank(chosen) == InactiveVariantRank)
        {
            Log(LogType.Warning, $"Ambiguous asset bundle variant chosen because there was no matching active variant: {chosen}");
        }

        return chosen ?? assetBundleName;

        // The variant is the text between the first and second dot. A name without a dot has none,
        // is not found in ActiveVariants and ranks as inactive.
        int Rank(string candidate) =>
            Array.IndexOf(ActiveVariants, candidate.Split('.').ElementAtOrDefault(1)) is >= 0 and var rank ? rank : InactiveVariantRank;
    }

    /// <summary>
    /// Replaces address and headers together, so nothing of a previously chosen server remains. An
    /// empty url makes HasServer false.
    /// </summary>
    private void SetServer(AssetBundleServerCredential server)
    {
        m_RemoteServerURL = server.url.Length > 0 ? GetSourceAssetBundleURL(server.url) : "";
        m_RemoteServerHeaders = server.username.Length > 0 && server.password.Length > 0
            ? new() { ["Authorization"] = GetRequestHeaderAuthentication(server.username, server.password) }
            : null;
    }

    // Names come from servers too, and must stay one step of the address.
    private string RemoteAddress(string bundleName) => m_RemoteServerURL + Uri.EscapeDataString(bundleName.ToLowerInvariant());

    /// <summary>
    /// The manifest's hash as hexadecimal, padded to 32 digits: 255 becomes thirty zeros and "ff".
    /// The cache lookup and the download both use it beside the address, so they must get the same
    /// form.
    /// </summary>
    private string VersionOf(string bundleName) => $"{AssetBundleManifestObject?.GetAssetBundleHash(bundleName) ?? 0:x32}";

    /// <summary>Answers false, and keeps the call for later, while there is no manifest.</summary>
    private bool HasManifestFor(Action load)
    {
        if (AssetBundleManifestObject == null)
        {
            Log(LogType.Warning, "Manifest has not been loaded yet. Queuing asset request");
            m_LoadAssetBacklog.Add(load);
        }

        return AssetBundleManifestObject != null;
    }

    private IEnumerator<Wait> LoadAssetBundleManifest()
    {
        // Skipped without a server, or once the step has moved on to the local copy.
        if (ManifestLoadStep == ManifestLoadSteps.Server && HasServer)
        {
            string url = m_RemoteServerURL + NimbralManifest.FileName;
            Logger.Info($"Trying to get manifest at {url}");
            HttpRequest request = m_ManifestRequest = Http.Get(url, m_RemoteServerHeaders, s_ManifestLimits);
            yield return request;
            // An empty body counts as a failure even without an error, and leads on to the local
            // copy.
            if (request.Error == null && request.Body.Length > 0)
            {
                TakeManifest(request.Text);
                yield break;
            }

            Logger.Warning($"The server gave no manifest: {request.Error ?? "Its answer is empty."}");
        }

        ManifestLoadStep = ManifestLoadSteps.StreamingAssets;
        Logger.Info($"Trying to get manifest at {GetSourceAssetBundleDirectory(NimbralManifest.FileName)}");
        // Puts a frame before the arrival, so that on this path the stored loads are not replayed
        // inside the call to Initialize.
        yield return Wait.NextFrame;
        // With no local bundles at all, the manifest is built from the asset database's records. A
        // missing database counts as no records, and the manifest is set all the same, which
        // releases the stored loads.
        if (LocalBundles.List().Count == 0)
        {
            AssetBundleManifestObject = NimbralManifest.Of(AssetDatabase?.Records ?? []);
        }
        else if (LocalBundles.Read(NimbralManifest.FileName) is { Length: > 0 } bytes)
        {
            TakeManifest(Encoding.UTF8.GetString(bytes));
        }
        else
        {
            // No manifest is set here, so if there was none before, loads go on gathering in the
            // backlog.
            Logger.Error("Could not load NimbralManifest file");
        }
    }

    /// <summary>
    /// Text that is not valid JSON is logged and leaves the current manifest, or the lack of one,
    /// as it is.
    /// </summary>
    private void TakeManifest(string text)
    {
        try
        {
            AssetBundleManifestObject = new NimbralManifest(text);
        }
        catch (JsonException exception)
        {
            Logger.Error($"Could not parse NimbralManifest {exception.Message}");
        }
    }

    /// <summary>A server's base address, and who we are to it.</summary>
    public sealed class AssetBundleServerCredential
    {
        /// <summary>
        /// Empty means that there is no such server. Slashes at the end make no difference, as they
        /// are trimmed before the platform folder is added.
        /// </summary>
        public string url = "";
        /// <summary>
        /// Needs a password beside it: if either is empty, requests carry no Authorization header.
        /// </summary>
        public string username = "";
        public string password = "";
    }
}
