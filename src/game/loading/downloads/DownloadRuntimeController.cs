/*
 * Downloads level bundles in the background once their planet and sector are unlocked. OnStart
 * makes the service, shares it with the spinner screen and lists the first solar system's shipped
 * levels. Schedule then starts HandleDownloads, which walks the list each frame, drops entries
 * that are fetched or already at hand, and gives due ones to the service while it has room.
 * Without a network that loop ends, and HandleNetworkConnection calls Schedule once the connection
 * is back.
 */
namespace Zimbler.Loading;

/// <summary>Fetches the levels that did not come with the game as soon as the player can reach them, so that he need not wait later.</summary>
public sealed class DownloadRuntimeController : SceneSingleton<DownloadRuntimeController>
{
    public const float RetrySeconds = 30f;

    /// <summary>What is still to be fetched. The galaxy's levels join those that the scene lists.</summary>
    [Authored] private List<DownloadInfo> _downloadInfo = [];

    private DownloadRuntimeService? m_Service;
    private Routine? m_downloadRoutine;
    private bool m_paused;

    /// <summary>
    /// The cancelled jobs stay in the service and in their entries, so Resume runs them again
    /// instead of adding them twice.
    /// </summary>
    public void Pause()
    {
        Logger.Info("Download paused");
        m_paused = true;
        m_Service?.Cancel();
        m_downloadRoutine?.Stop();
    }

    public void Resume()
    {
        Logger.Info("Download resumed");
        m_paused = false;
        Schedule();
    }

    public bool CanDownload(DownloadInfo entry) => IsDue(entry) && !IsAtHand(entry);

    protected override void OnStart()
    {
        Logger.Info("Initializing download control levels");
        m_Service = new DownloadRuntimeService();
        if (DownloadRuntimeScreen.Instance != null)
        {
            DownloadRuntimeScreen.Instance.LoadingService = m_Service;
        }

        // Without a manifest the game has not been booted, and there is no galaxy either.
        if (AssetBundleManager.Instance != null && AssetBundleManager.Instance.AssetBundleManifestObject != null)
        {
            _downloadInfo.AddRange(ShippedLevels());
        }

        // The service starts itself when it is made, so a Pause that came earlier has to be
        // applied to it here.
        if (m_paused)
        {
            m_Service.Cancel();
        }
        else
        {
            Schedule();
        }
    }

    // The jobs run on a host that outlives this scene.
    protected override void OnDestroy()
    {
        if (m_Service is { IsComplete: false })
        {
            m_Service.Cancel();
        }
    }

    private static IEnumerable<DownloadInfo> ShippedLevels() =>
        from level in LevelManager.Instance.Find(0)?.Levels ?? []
        where level.Meta is { IsShipped: true, AssetBundleName.Length: > 0 }
        select new DownloadInfo
        {
            bundleName = level.Meta!.AssetBundleName,
            planetThatStart = level.Sector.Planet.Index + 1,
            sectorThatStart = level.Sector.Index + 1,
        };

    /// <summary>
    /// An entry with a job, or one that failed less than RetrySeconds ago, is not due. Its places
    /// count from 1 and Find from 0: planet 2, sector 3 is looked up as 1 and 2.
    /// </summary>
    private static bool IsDue(DownloadInfo entry) =>
        entry.Job == null && Time.PreciseRealSeconds >= entry.RetryAt
        && LevelManager.Instance.Find(0)?.Find(entry.planetThatStart - 1) is { PersistentData.PlanetUnlocked: true } planet
        && planet.Find(entry.sectorThatStart - 1) is { PersistentData.SectorUnlocked: true };

    private static bool IsAtHand(DownloadInfo entry) =>
        AssetBundleManager.Instance != null && AssetBundleManager.Instance.GetLoadedState(entry.bundleName) != AssetBundleManager.LoadedState.NotLoaded;

    private void Schedule()
    {
        if (m_Service == null)
        {
            return;
        }

        if (!m_paused)
        {
            m_Service.Start();
        }

        // Only one loop may walk the list, since it removes entries as it goes.
        m_downloadRoutine?.Stop();
        m_downloadRoutine = StartRoutine(HandleDownloads(m_Service));
    }

    private IEnumerator<Wait> HandleDownloads(DownloadRuntimeService service)
    {
        for (bool firstPass = true; _downloadInfo.Count > 0; firstPass = false)
        {
            if (Application.Reachability == Reachability.None)
            {
                StartRoutine(HandleNetworkConnection(service));
                yield break;
            }

            for (int i = 0; i < _downloadInfo.Count; i++)
            {
                DownloadInfo entry = _downloadInfo[i];
                // Room is asked for again at each entry: with three due and two places, the third
                // waits until a job ends.
                bool hasItsTurn = service.HasRoom && IsDue(entry);

                // The cache is on disk: an entry that has to wait does not look there in every frame.
                if (entry.Job is { IsComplete: true } || ((firstPass || hasItsTurn) && IsAtHand(entry)))
                {
                    _downloadInfo.RemoveAt(i--);
                    Logger.Info("Removing asset from list.");
                }
                else if (hasItsTurn)
                {
                    Download(service, entry, i);
                }
            }

            yield return Wait.NextFrame;
        }
    }

    private static void Download(DownloadRuntimeService service, DownloadInfo entry, int jobID)
    {
        Logger.Info($"Downloading asset bundle {entry.bundleName}");
        entry.Job = new DownloadAssetBundle(jobID, entry.bundleName, DownloadRuntimeService.Queue);
        // Frees the place in the service and clears Job, without which the entry would never be
        // due again. A failure at 100 seconds is retried from 130.
        entry.Job.OnError += failed =>
        {
            service.RemoveJob(failed);
            (entry.Job, entry.RetryAt) = (null, Time.PreciseRealSeconds + RetrySeconds);
        };
        // AddJob refuses a job when the service is full, and the entry would then keep one that
        // never ends. The caller therefore checks HasRoom first.
        service.AddJob(entry.Job);
    }

    private IEnumerator<Wait> HandleNetworkConnection(DownloadRuntimeService service)
    {
        Logger.Info("No network connection to download assets.");
        // Cancel also marks the service as not running; otherwise the Start in Schedule would do
        // nothing.
        service.Cancel();
        yield return Wait.Until(() => Application.Reachability != Reachability.None);
        Schedule();
    }
}
