namespace Zimbler.Loading;

/// <summary>
/// Brings bundles from a server or from what was shipped into memory, and loads assets and scenes out of them.
/// This file is its life and its log; the others are its servers and manifest, its queues, and its loads.
/// </summary>
public sealed partial class AssetBundleManager : SceneSingleton<AssetBundleManager>
{
    public AssetBundleDatabase? AssetDatabase = new();

    private bool m_ManagerStarted;

    public enum LogMode
    {
        All,
        JustErrors,
    }

    public enum LogType
    {
        Info,
        Warning,
        Error,
    }

    public ILogHandler logHandler { get; set; } = new PlatformLogHandler();

    public LogMode logMode { get; set; }

    public void Log(LogType type, string message, EngineObject? context = null)
    {
        if (type != LogType.Info || logMode == LogMode.All)
        {
            LogLevel level = type switch { LogType.Error => LogLevel.Error, LogType.Warning => LogLevel.Warning, _ => LogLevel.Information };
            logHandler.LogFormat(level, context, $"[AssetBundleManager] {message}");
        }
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        if (Instance == this)
        {
            Transform.Root.SceneObject.MakePersistent();
            m_DownloadQueues.AddRange(Enumerable.Range(0, DownloadQueueCount).Select(_ => new DownloadQueue(this)));
        }
    }

    protected override void OnStart()
    {
        InstallDefaultFactories();
        m_ManagerStarted = true;
    }

    protected override void OnFrame()
    {
        foreach (DownloadQueue queue in m_DownloadQueues)
        {
            queue.Update();
        }
    }

    protected override void OnDestroy()
    {
        m_ManifestRequest?.Abort();
        CancelAllDownloads();
        foreach (LoadedAssetBundle bundle in m_LoadedAssetBundles.Values)
        {
            bundle.Unload();
        }
    }
}
