namespace Zimbler.Loading;

// Placing requests on the queues, the downloads that they share, cancelling, and the figures of progress.
public sealed partial class AssetBundleManager
{
    /// <summary>In place of a queue's index: the queues take turns.</summary>
    public const int AnyQueue = -1;

    public int DownloadQueueCount = 5;

    private readonly List<DownloadQueue> m_DownloadQueues = [];
    private readonly Dictionary<string, string> m_DownloadingErrors = new(StringComparer.OrdinalIgnoreCase);

    // An empty entry is a request that is over.
    private readonly List<BundleRequest?> m_WwwWatches = [];
    private int m_LastQueueIndex;
    private int m_RequestCount;
    private int m_PeakFileCount;
    private float m_LoadingProgress;

    public enum LoadedState
    {
        NotLoaded,
        Cached,
        InMemory,
    }

    /// <summary>Without a bundle's name the request is a barrier.</summary>
    public void AddAssetBundleOperationToQueue(
        AssetBundleLoadOperation? operation, string? bundleName, bool isDependency, int queue, bool skipDependencies) =>
        Place(operation, bundleName, isDependency, queue, skipDependencies ? null : new(StringComparer.OrdinalIgnoreCase));

    /// <summary>Why the bundle's last download failed, until it is asked for again.</summary>
    public string? GetDownloadError(string bundleName) => m_DownloadingErrors.GetValueOrDefault(bundleName);

    public LoadedState GetLoadedState(string bundleName) =>
        AssetBundleManifestObject == null ? LoadedState.NotLoaded
        : IsInMemory(bundleName) ? LoadedState.InMemory
        : LocalRecord(bundleName) != null || BundleCache.Holds(RemoteAddress(bundleName), VersionOf(bundleName)) ? LoadedState.Cached
        : LoadedState.NotLoaded;

    public DownloadQueue? AlreadyDownloadingOrInQueue(string? bundleName) =>
        bundleName == null ? null : m_DownloadQueues.Find(queue => queue.Requests.Any(request => request.IsFor(bundleName)));

    /// <summary>The operations that are dropped never complete.</summary>
    public void CancelAllInQueue(int queue) => FindQueue(queue)?.Cancel();

    public void CancelAllDownloads() => m_DownloadQueues.ForEach(queue => queue.Cancel());

    /// <summary>Drops what is waiting; the active request goes on.</summary>
    public void EmptyDownloadQueue(int queue) => FindQueue(queue)?.DropWaiting(_ => true);

    public void EmptyAllDownloadQueues() => m_DownloadQueues.ForEach(queue => queue.DropWaiting(_ => true));

    /// <summary>Drops the requests for a bundle, queue by queue, up to the first that is active.</summary>
    public void CancelAssetDownload(string bundleName)
    {
        foreach (DownloadQueue queue in m_DownloadQueues)
        {
            if (queue.DropActive(bundleName))
            {
                return;
            }

            queue.DropWaiting(request => request.IsFor(bundleName));
        }
    }

    /// <summary>Begins the count of <see cref="GetLoadingProgress()"/> anew.</summary>
    public void StartLoadingWatcher()
    {
        (m_LoadingProgress, m_PeakFileCount) = (0f, 0);
        m_WwwWatches.Clear();
        m_WwwWatches.AddRange(m_DownloadQueues.Select(queue => queue.ActiveDownload).Where(download => download != null));
    }

    /// <summary>Of all that is watched, from 0 to 1. It never goes down.</summary>
    public float GetLoadingProgress()
    {
        int waiting = m_DownloadQueues.Where(queue => queue.ActiveDownload != null).Sum(queue => queue.DownloadQueueURLs.Count);
        m_PeakFileCount = Math.Max(m_PeakFileCount, m_WwwWatches.Count + waiting);
        float arrived = m_WwwWatches.Sum(download => download?.DownloadProgress ?? 1f);
        return m_LoadingProgress = MathF.Max(m_LoadingProgress, arrived / Math.Max(m_PeakFileCount, 1));
    }

    public float GetLoadingProgress(string bundleName) =>
        DownloadOf(bundleName)?.DownloadProgress ?? (GetLoadedState(bundleName) == LoadedState.NotLoaded ? 0f : 1f);

    /// <summary>The download that another queue has begun, or a new one: no bundle travels twice at the same time.</summary>
    internal BundleRequest StartDownload(string bundleName)
    {
        if (DownloadOf(bundleName) is { } running)
        {
            return running;
        }

        Log(LogType.Info, $"Starting download of asset bundle {bundleName}");
        m_DownloadingErrors.Remove(bundleName);
        return LocalRecord(bundleName) is { } local
            ? BundleRequest.Local(GetSourceAssetBundleDirectory(local.FullName), local.FullName, local.BundlePaths)
            : BundleRequest.Download(RemoteAddress(bundleName), VersionOf(bundleName), m_RemoteServerHeaders);
    }

    /// <summary>Puts the bundle into memory or records the error, for all queues that waited for this download.</summary>
    internal void TakeDownload(string bundleName, BundleRequest download)
    {
        m_DownloadQueues.ForEach(queue => queue.Forget(download));
        DisposeDownloader(download);
        if (download.Error != null)
        {
            m_DownloadingErrors[bundleName] = $"Failed downloading bundle {bundleName} from {download.Url}: {download.Error}";
            Logger.Error($"Download Error: {m_DownloadingErrors[bundleName]}");
        }
        else if (download.Open() is { } bundle)
        {
            AddLoadedBundle(bundleName, bundle);
        }
        else
        {
            m_DownloadingErrors[bundleName] = $"{bundleName} is not a valid asset bundle.";
        }
    }

    /// <summary>Ends a download unless some queue still waits for it.</summary>
    internal void DisposeDownloader(BundleRequest download)
    {
        if (m_DownloadQueues.TrueForAll(queue => queue.ActiveDownload != download))
        {
            download.Abort();
            for (int at; (at = m_WwwWatches.IndexOf(download)) >= 0;)
            {
                m_WwwWatches[at] = null;
            }
        }
    }

    internal void DownloadQueueUpdated(DownloadQueue queue)
    {
        if (queue.ActiveDownload != null || queue.ActiveBundleName == DownloadQueue.voidBundleName)
        {
            m_WwwWatches.Add(queue.ActiveDownload);
        }
    }

    /// <summary>
    /// A bundle that the request needs and that nobody is bringing, because a queue was cancelled or the bundle unloaded.
    /// Only earlier requests count as bringing it: a later one may stand in line behind this one.
    /// </summary>
    internal string? FindStranded(UrlAndOperation request) => request.BundleName == null ? null : Needs(request.BundleName).FirstOrDefault(
        needed => !IsInMemory(needed) && GetDownloadError(needed) == null
            && (request.IsFor(needed) || !m_DownloadQueues.SelectMany(queue => queue.Requests).Any(other => other.Number < request.Number && other.IsFor(needed))));

    private static AssetBundleInfo? LocalRecord(string bundleName) =>
        (AssetBundleInterface.GetAssetBundleInfoFromName(bundleName) ?? BundleRules.UnshippedLevel(bundleName)) is { IsLocal: true } record ? record : null;

    private BundleRequest? DownloadOf(string bundleName) => m_DownloadQueues.Find(
        queue => queue.ActiveDownload != null && bundleName.Equals(queue.ActiveBundleName, StringComparison.OrdinalIgnoreCase))?.ActiveDownload;

    private DownloadQueue? FindQueue(int queue)
    {
        DownloadQueue? found = m_DownloadQueues.ElementAtOrDefault(queue);
        if (found == null)
        {
            Log(LogType.Error, "Invalid queue id");
        }

        return found;
    }

    /// <param name="visited">The bundles that this load has asked for so far; none if it skips dependencies.</param>
    private void Place(AssetBundleLoadOperation? operation, string? bundleName, bool isDependency, int queue, HashSet<string>? visited)
    {
        if (queue < AnyQueue || queue >= m_DownloadQueues.Count)
        {
            Refuse(LogType.Error, $"Invalid queue index {queue} Queue size is {m_DownloadQueues.Count}");
        }
        else if (m_DownloadQueues.Count == 0)
        {
            Refuse(LogType.Warning, "m_DownloadQueues is zero length");
        }
        else if (queue == AnyQueue)
        {
            queue = m_LastQueueIndex = (m_LastQueueIndex + 1) % m_DownloadQueues.Count;
        }

        if (bundleName != null && visited != null)
        {
            LoadDependencies(bundleName, queue, visited);
        }

        m_DownloadQueues[queue].AddToQueue(new UrlAndOperation(bundleName, isDependency, operation, ++m_RequestCount, Time.Frame));

        void Refuse(LogType type, string problem)
        {
            Log(type, problem);
            throw new ArgumentOutOfRangeException(nameof(queue), problem);
        }
    }
}
