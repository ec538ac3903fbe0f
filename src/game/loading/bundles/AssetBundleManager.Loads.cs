/*
 * Turns requests for bundles, assets and scenes into operations on the download queues. The
 * asynchronous loads first pass Begins, which stores the call while there is no manifest; the
 * caller then gets null, and the call is repeated once the manifest is set. With a manifest, the
 * load calls a replaceable static factory, and the default factories go through Request, which
 * picks the variant, clears old download errors and queues the operation. LoadAssetSync passes by
 * both the manifest check and the queues and reads from bundles in memory. InstallDefaultFactories
 * has to run before the first load that finds a manifest, because those loads call the factories
 * without a null check.
 */
namespace Zimbler.Loading;

// What can be asked for. Before the manifest, a load answers nothing and runs when that arrives.
public sealed partial class AssetBundleManager
{
    /// <summary>
    /// Static properties outlive a manager, so the reset empties them. Otherwise the ??= in
    /// InstallDefaultFactories would keep factories that were set before the reset.
    /// </summary>
    static AssetBundleManager() => World.OnReset(() =>
    {
        LoadAssetBundleOperation = null;
        AssetLoadOperation = null;
        AllAssetsLoadOperation = null;
        LevelLoadOperation = null;
        AssetLoadSyncFunc = null;
    });

    public delegate LoadAssetBundleOperation LoadBundleOperationCallback(string bundleName, int queue, Action<AssetBundleLoadedArgs>? onComplete);

    public delegate AssetBundleLoadAssetOperation AssetLoadOperationCallback(
        string? bundleName, string? assetName, Type? type, int queue, Action<AssetBundleLoadedArgs>? onComplete);

    public delegate AssetBundleLoadAssetsOperation AllAssetsLoadOperationCallback(
        string bundleName, Type type, int queue, Action<AssetBundleLoadedArgs>? onComplete);

    public delegate EngineObject? AssetLoadSyncCallback(string bundleName, string assetName, Type type);

    // The makers of operations. Those that are still empty when a manager starts get the defaults.
    public static LoadBundleOperationCallback? LoadAssetBundleOperation { get; set; }

    public static AssetLoadOperationCallback? AssetLoadOperation { get; set; }

    public static AllAssetsLoadOperationCallback? AllAssetsLoadOperation { get; set; }

    /// <summary>
    /// Takes the bundle name, the scene name and whether the scene is additive. It has no queue
    /// argument, and the default lets the queues take turns.
    /// </summary>
    public static Func<string, string, bool, AssetBundleLoadOperation>? LevelLoadOperation { get; set; }

    /// <summary>
    /// May stay empty, unlike the factories above: LoadAssetSync then falls back on the default.
    /// </summary>
    public static AssetLoadSyncCallback? AssetLoadSyncFunc { get; set; }

    /// <summary>
    /// Null means that the call was put off, not that it failed. The replay discards the operation
    /// that it creates, so onComplete is how the caller hears of the result.
    /// </summary>
    public LoadAssetBundleOperation? LoadAssetBundle(string bundleName, int queue, Action<AssetBundleLoadedArgs>? onComplete = null) =>
        Begins($"Loading Bundle: {bundleName}", () => LoadAssetBundle(bundleName, queue, onComplete))
            ? LoadAssetBundleOperation!(bundleName, queue, onComplete)
            : null;

    /// <summary>Without a bundle it is a barrier, which completes when everything before it in the queue has.</summary>
    public AssetBundleLoadAssetOperation? LoadAssetAsync(
        string? bundleName, string? assetName, Type? type, int queue, Action<AssetBundleLoadedArgs>? onComplete = null) =>
        Begins($"Loading {assetName} from {bundleName} bundle", () => LoadAssetAsync(bundleName, assetName, type, queue, onComplete))
            ? AssetLoadOperation!(bundleName?.ToLowerInvariant(), assetName, type, queue, onComplete)
            : null;

    public AssetBundleLoadAssetsOperation? LoadAllAssetsAsync(string bundleName, Type type, int queue, Action<AssetBundleLoadedArgs>? onComplete = null) =>
        Begins($"Loading all assets of type {type} from {bundleName} bundle", () => LoadAllAssetsAsync(bundleName, type, queue, onComplete))
            ? AllAssetsLoadOperation!(bundleName.ToLowerInvariant(), type, queue, onComplete)
            : null;

    /// <summary>A scene that is not additive takes the place of those that are loaded.</summary>
    public AssetBundleLoadOperation? LoadLevelAsync(string bundleName, string sceneName, bool isAdditive) =>
        Begins($"Loading {sceneName} from {bundleName} bundle", () => LoadLevelAsync(bundleName, sceneName, isAdditive))
            ? LevelLoadOperation!(bundleName.ToLowerInvariant(), sceneName, isAdditive)
            : null;

    /// <summary>The bundle and its dependencies have to be in memory.</summary>
    public EngineObject? LoadAssetSync(string bundleName, string assetName, Type type) =>
        (AssetLoadSyncFunc ?? DefaultAssetLoadSyncFunc)(bundleName, assetName, type);

    // The defaults are static, so that after a restart they serve the new manager.
    public static LoadAssetBundleOperation DefaultLoadAssetBundleOperation(string bundleName, int queue, Action<AssetBundleLoadedArgs>? onComplete) =>
        Instance.Request(bundleName, queue, alwaysWithDependencies: false, chosen => new LoadAssetBundleOperationFull(chosen, onComplete));

    /// <summary>
    /// A null bundle name passes through as null and makes a barrier. A null asset name becomes an
    /// empty one, and a null type becomes EngineObject, which accepts whatever kind of engine
    /// object is found.
    /// </summary>
    public static AssetBundleLoadAssetOperation DefaultAssetLoadOperation(
        string? bundleName, string? assetName, Type? type, int queue, Action<AssetBundleLoadedArgs>? onComplete) =>
        Instance.Request(bundleName, queue, alwaysWithDependencies: false, chosen =>
            new AssetBundleLoadAssetOperationFull(chosen?.ToLowerInvariant(), assetName ?? "", type ?? typeof(EngineObject), onComplete));

    /// <summary>
    /// Dependencies are queued even without a server. The name given to the lambda is null only if
    /// the requested one was, hence the null-forgiving operator on it.
    /// </summary>
    public static AssetBundleLoadAssetsOperation DefaultAllAssetsLoadOperation(
        string bundleName, Type type, int queue, Action<AssetBundleLoadedArgs>? onComplete) =>
        Instance.Request(bundleName, queue, alwaysWithDependencies: true, chosen =>
            new AssetBundleLoadAllAssetsOperationFull(chosen!.ToLowerInvariant(), type, onComplete));

    public static AssetBundleLoadOperation DefaultLevelLoadOperation(string bundleName, string sceneName, bool isAdditive) =>
        Instance.Request(bundleName, AnyQueue, alwaysWithDependencies: true, chosen =>
            new AssetBundleLoadLevelOperation(chosen!.ToLowerInvariant(), sceneName, isAdditive));

    /// <summary>
    /// Looks only in memory and starts no download. A bundle that is not ready is logged as an
    /// error and answered with null, so callers have to handle null.
    /// </summary>
    public static EngineObject? DefaultAssetLoadSyncFunc(string bundleName, string assetName, Type type)
    {
        bundleName = Instance.RemapVariantName(bundleName);
        // GetLoadedAssetBundle gives up at a recorded error before it looks in memory, so an old
        // error would hide a bundle that has since been loaded. Errors of the dependencies are
        // kept and still lead to null.
        Instance.m_DownloadingErrors.Remove(bundleName);
        LoadedAssetBundle? bundle = Instance.GetLoadedAssetBundle(bundleName, out string? error);
        if (bundle == null)
        {
            // The error in this message is empty when no download failed and the bundle or a
            // dependency is simply not in memory.
            Instance.Log(
                LogType.Error,
                $"Expected bundle and dependencies to be loaded before calling LoadAssetSync. Bundle:{bundleName} Asset:{assetName} (Error:{error})");
        }

        return bundle?.m_AssetBundle.Load(assetName, type);
    }

    /// <summary>
    /// Fills only what is still empty, so a factory that was set beforehand stays in place.
    /// </summary>
    private static void InstallDefaultFactories()
    {
        LoadAssetBundleOperation ??= DefaultLoadAssetBundleOperation;
        AssetLoadOperation ??= DefaultAssetLoadOperation;
        AllAssetsLoadOperation ??= DefaultAllAssetsLoadOperation;
        LevelLoadOperation ??= DefaultLevelLoadOperation;
        AssetLoadSyncFunc ??= DefaultAssetLoadSyncFunc;
    }

    private bool Begins(string announcement, Action load)
    {
        // When this is false the load has already been stored for later, so its announcement is
        // logged once, when the replay gets here again.
        bool begins = HasManifestFor(load);
        if (begins)
        {
            Log(LogType.Info, announcement);
        }

        return begins;
    }

    /// <summary>
    /// Hands the chosen variant's name to make and to the queue alike, so that the operation and
    /// its queue entry speak of the same bundle. A null name skips the lookup and is queued as a
    /// barrier.
    /// </summary>
    private T Request<T>(string? bundleName, int queue, bool alwaysWithDependencies, Func<string?, T> make)
        where T : AssetBundleLoadOperation
    {
        if (bundleName != null)
        {
            bundleName = RemapVariantName(bundleName);
            // Recorded errors count as the final answer for a bundle, so they are removed to let a
            // failed one be tried again. Needs knows the dependencies only if an earlier load
            // recorded them; on a first load it yields just the bundle, and LoadDependencies
            // clears the others as it places them.
            foreach (string needed in Needs(bundleName))
            {
                m_DownloadingErrors.Remove(needed);
            }
        }

        T operation = make(bundleName);
        // The last argument says whether to skip dependencies. With NoServer a single asset gives
        // true and queues only its own bundle, while a scene gives false and brings its
        // dependencies too.
        AddAssetBundleOperationToQueue(operation, bundleName, isDependency: false, queue, !alwaysWithDependencies && m_ServerType == ServerType.NoServer);
        return operation;
    }
}
