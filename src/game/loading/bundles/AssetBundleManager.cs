namespace Zimbler.Loading;

/// <summary>
/// Loads assets and scenes by bundle, through queues that each work off one request at a time. Every bundle is shipped
/// with the game, so nothing is downloaded; still no request is answered in the frame that makes it.
/// </summary>
public sealed class AssetBundleManager : SceneSingleton<AssetBundleManager>
{
    /// <summary>In place of a queue's index: the queues take turns.</summary>
    public const int AnyQueue = -1;

    public int DownloadQueueCount = 5;

    private readonly Dictionary<string, string> m_DownloadingErrors = new(StringComparer.OrdinalIgnoreCase);
    private Queue<AssetBundleLoadOperation>[] m_DownloadQueues = [];
    private int m_LastQueueIndex;

    public NimbralManifest? AssetBundleManifestObject { get; private set; }

    public LoadAssetBundleOperation LoadAssetBundle(string bundleName, int queue, Action<AssetBundleLoadedArgs>? onComplete = null) =>
        Place(new LoadAssetBundleOperation(bundleName, onComplete), queue);

    /// <summary>Without a bundle it is a barrier, which completes when everything before it in the queue has.</summary>
    public AssetBundleLoadAssetOperation LoadAssetAsync(
        string? bundleName, string? assetName, Type? type, int queue, Action<AssetBundleLoadedArgs>? onComplete = null) =>
        Place(new AssetBundleLoadAssetOperation(bundleName?.ToLowerInvariant(), assetName, type, onComplete), queue);

    /// <summary>A scene that is not additive takes the place of those that are loaded.</summary>
    public AssetBundleLoadLevelOperation LoadLevelAsync(string bundleName, string sceneName, bool isAdditive) =>
        Place(new AssetBundleLoadLevelOperation(bundleName.ToLowerInvariant(), sceneName, isAdditive), AnyQueue);

    /// <summary>Why the last request to this bundle failed, if it did.</summary>
    public string? GetDownloadError(string bundleName) => m_DownloadingErrors.GetValueOrDefault(bundleName);

    /// <summary>The requests that are dropped never complete.</summary>
    public void CancelAllInQueue(int queue)
    {
        if (queue < 0 || queue >= m_DownloadQueues.Length)
        {
            Logger.Error("[AssetBundleManager] Invalid queue id");
            return;
        }

        m_DownloadQueues[queue].Clear();
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        if (Instance != this)
        {
            return;
        }

        Transform.Root.SceneObject.MakePersistent();
        m_DownloadQueues = [.. Enumerable.Range(0, DownloadQueueCount).Select(_ => new Queue<AssetBundleLoadOperation>())];
        AssetBundleManifestObject = new NimbralManifest();
    }

    protected override void OnFrame()
    {
        foreach (Queue<AssetBundleLoadOperation> queue in m_DownloadQueues)
        {
            if (!queue.TryPeek(out AssetBundleLoadOperation? active) || !active.Advance())
            {
                continue;
            }

            queue.Dequeue();
            if (active.BundleName != null && active.Error != null)
            {
                m_DownloadingErrors[active.BundleName] = active.Error;
            }

            active.Complete();
        }
    }

    private T Place<T>(T operation, int queue)
        where T : AssetBundleLoadOperation
    {
        if (queue < AnyQueue || queue >= m_DownloadQueues.Length)
        {
            throw new ArgumentOutOfRangeException(nameof(queue), $"Invalid queue index {queue} Queue size is {m_DownloadQueues.Length}");
        }

        if (queue == AnyQueue)
        {
            queue = m_LastQueueIndex = (m_LastQueueIndex + 1) % m_DownloadQueues.Length;
        }

        m_DownloadingErrors.Remove(operation.BundleName ?? "");
        m_DownloadQueues[queue].Enqueue(operation);
        return operation;
    }
}
