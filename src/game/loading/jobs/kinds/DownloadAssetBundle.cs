namespace Zimbler.Loading;

/// <summary>Brings a bundle and its dependencies into memory, and fails when one of them does not come.</summary>
public class DownloadAssetBundle(int jobID, string bundleName, int queue, params int[] dependencies)
    : BundleJob(jobID, LocalisationEnum.DownloadingAdditional, dependencies)
{
    protected virtual string Noun => "Asset Bundle";

    protected override AssetBundleLoadOperation? Ask(AssetBundleManager bundles) => bundles.LoadAssetBundle(bundleName, queue);

    // The operation knows only "not yet" and "done"; the player wants to see the bytes come.
    protected override float Measure(AssetBundleManager bundles) => bundles.GetLoadingProgress(bundleName);

    protected override void ReportProgress(float progress) => Logger.Info($"{Noun} downloading - Asset Bundle: [{bundleName}] Progress: {progress}");

    protected override void ReportError(string error) => Logger.Error($"Error when downloading critical bundle [{bundleName}] - ERROR: [{error}]");
}
