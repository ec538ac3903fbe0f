namespace Zimbler.Loading;

/// <summary>Makes a level's bundle available, and fails when the bundle manager cannot.</summary>
public sealed class DownloadLevelBundle(int jobID, string bundleName, int queue, params int[] dependencies)
    : Job(jobID, LocalisationEnum.DownloadingAdditional, dependencies)
{
    private float m_Completion;

    public override float Weight => 1;

    public override float Completion => m_Completion;

    public override IEnumerator<Wait> Run()
    {
        yield return Wait.For(base.Run());
        AssetBundleManager? bundles = AssetBundleManager.Instance;
        AssetBundleLoadOperation? download = bundles == null ? null : bundles.LoadAssetBundle(bundleName, queue);
        while (download is { IsDone: false })
        {
            m_Completion = download.Progress;
            Logger.Info($"Level Asset Bundle downloading - Asset Bundle: [{bundleName}] Progress: {m_Completion}");
            yield return Wait.NextFrame;
        }

        if ((bundles == null ? "There is no bundle manager." : bundles.GetDownloadError(bundleName)) is { } error)
        {
            Logger.Error($"Error when downloading critical bundle [{bundleName}] - ERROR: [{error}]");
            ThrowJobError();
            yield break;
        }

        m_Completion = 1;
        CompleteJob();
    }
}
