namespace Zimbler.Loading;

/// <summary>Loads a scene from a bundle, beside the others or in their place.</summary>
public sealed class LoadSceneAssetBundle(
    string assetBundleName, string sceneName, int loadID, bool isAdditive, LoadPriority priority, LocalisationEnum hint, params int[] dependencies)
    : BundleJob(loadID, hint, dependencies)
{
    /// <summary>Leaves no scene behind, however far the load has come.</summary>
    public void Discard() => (Request as AssetBundleLoadLevelOperation)?.Discard();

    protected override AssetBundleLoadOperation? Ask(AssetBundleManager bundles)
    {
        AssetBundleLoadOperation? operation = bundles.LoadLevelAsync(assetBundleName, sceneName, isAdditive);
        operation?.Priority = (int)priority;
        return operation;
    }

    protected override void ReportProgress(float progress) =>
        Logger.Info($"Asset Bundle Scene downloading - Asset Bundle: [{assetBundleName}] Name: [{sceneName}] Progress: {progress}");
}
