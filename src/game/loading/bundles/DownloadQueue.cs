/*
 * Keeps one active request and a list of waiting ones. Start makes a request active and begins a
 * download unless its bundle is already in memory. Each Update hands a finished download to the
 * manager, advances the request's operation, and once nothing is left to wait for calls back and
 * starts the next request. Dropping the active request also moves the queue on.
 */
namespace Zimbler.Loading;

/// <summary>Works off requests one at a time, in the order of their arrival, and none in the frame that made it.</summary>
public sealed class DownloadQueue(AssetBundleManager manager)
{
    public const string voidBundleName = "__VOID";

    private readonly List<UrlAndOperation> m_Waiting = [];
    /// <summary>
    /// Between calls this is null only when nothing waits, because AddToQueue starts a request at
    /// once on an idle queue.
    /// </summary>
    private UrlAndOperation? m_Active;

    /// <summary>
    /// Differs from the active request's own bundle while Update fetches a stranded one for it.
    /// </summary>
    public string? ActiveBundleName { get; private set; }

    /// <summary>Queues that need the same bundle share one.</summary>
    public BundleRequest? ActiveDownload { get; private set; }

    public AssetBundleLoadOperation? ActiveOperation => m_Active?.Operation;

    /// <summary>The requests that wait.</summary>
    public IReadOnlyList<UrlAndOperation> DownloadQueueURLs => m_Waiting;

    /// <summary>
    /// Walks the live list, active request first, so adding or removing during the walk would
    /// throw.
    /// </summary>
    internal IEnumerable<UrlAndOperation> Requests => m_Active == null ? m_Waiting : m_Waiting.Prepend(m_Active);

    internal void AddToQueue(UrlAndOperation request)
    {
        if (m_Active == null)
        {
            Start(request);
        }
        else
        {
            m_Waiting.Add(request);
        }
    }

    internal void Update()
    {
        if (m_Active is not { } request || request.Frame == Time.Frame)
        {
            return;
        }

        if (ActiveDownload is { IsDone: true } download)
        {
            manager.TakeDownload(ActiveBundleName!, download);
        }

        request.Operation?.Update();
        // Either the download still runs, or the operation's update gave the queue other work;
        // this request must not be completed now.
        if (ActiveDownload != null || m_Active != request)
        {
            return;
        }

        // A dependency has no operation and counts as finished here; only an operation that is
        // present and not done keeps its turn.
        if (request.Operation is not { IsDone: false })
        {
            // The callback may cancel this queue and give it other work.
            request.Operation?.OnComplete();
            if (m_Active == request)
            {
                GetNextFromQueue();
            }
        }
        else if (manager.FindStranded(request) is { } stranded)
        {
            StartDownload(stranded);
        }
    }

    internal void Forget(BundleRequest download) => ActiveDownload = ActiveDownload == download ? null : ActiveDownload;

    internal void Cancel()
    {
        // The waiting requests go first, since DropActive would otherwise start the next of them.
        DropWaiting(_ => true);
        DropActive();
    }

    internal bool DropActive(string bundleName)
    {
        bool isActive = m_Active != null && m_Active.IsFor(bundleName);
        if (isActive)
        {
            DropActive();
        }

        return isActive;
    }

    internal void DropWaiting(Predicate<UrlAndOperation> which)
    {
        // The predicate runs twice over the list, so it has to give the same answer both times.
        m_Waiting.FindAll(which).ForEach(request => request.Operation?.Drop());
        m_Waiting.RemoveAll(which);
    }

    private void DropActive()
    {
        ActiveOperation?.Drop();
        if (ActiveDownload is { } download)
        {
            // Cleared before the manager is called, so this queue no longer shows the download as
            // its own.
            ActiveDownload = null;
            manager.DisposeDownloader(download);
        }

        GetNextFromQueue();
    }

    private void GetNextFromQueue()
    {
        (m_Active, ActiveBundleName) = (null, null);
        if (m_Waiting is [var next, ..])
        {
            m_Waiting.RemoveAt(0);
            Start(next);
            manager.DownloadQueueUpdated(this);
        }
    }

    private void Start(UrlAndOperation request)
    {
        (m_Active, ActiveBundleName) = (request, request.BundleName ?? voidBundleName);
        // A barrier downloads nothing; it only holds the turn until a later Update finishes it.
        if (request.BundleName is not { } bundleName)
        {
            return;
        }

        if (!manager.IsInMemory(bundleName))
        {
            StartDownload(bundleName);
        }
        else if (request.IsDependency)
        {
            manager.AddReference(bundleName);
        }
    }

    private void StartDownload(string bundleName) => (ActiveDownload, ActiveBundleName) = (manager.StartDownload(bundleName), bundleName);
}
