namespace Zimbler.Loading;

/// <summary>Runs the downloads that nobody is waiting for yet, from the moment it is made.</summary>
public sealed class DownloadRuntimeService : DownloadingService
{
    /// <summary>They share one queue, and leave the others to what the player needs now.</summary>
    public const int Queue = 0;

    public DownloadRuntimeService() => Start();

    public bool HasRoom => m_Jobs.Count < LIMIT_JOB_QUEUE;

    /// <summary>Those for which there is no room are left out.</summary>
    public void Download(params string[] bundleNames)
    {
        foreach ((int index, string bundleName) in bundleNames.Index())
        {
            Logger.Info($"<b>Adding job {bundleName}</b>");
            AddJob(new DownloadAssetBundle(index, bundleName, Queue));
        }
    }
}
