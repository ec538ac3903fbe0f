namespace Zimbler.Loading;

/// <summary>Waits for the bundle manager's manifest, and fails when none comes.</summary>
public sealed class InitializeAssetBundleManager(float timeout, params int[] dependencies)
    : Job(InitialJobIDs.InitializeAssetBundleManager, LocalisationEnum.Loading, dependencies)
{
    public override float Weight => 0.1f;

    private static bool HasManifest => AssetBundleManager.Instance != null && AssetBundleManager.Instance.AssetBundleManifestObject != null;

    public override IEnumerator<Wait> Run()
    {
        yield return Wait.For(base.Run());
        yield return Wait.For(new WaitForConditionalTimeout(timeout, ignoreTimeScale: true, () => HasManifest));
        if (HasManifest)
        {
            CompleteJob();
        }
        else
        {
            Logger.Error("Could not load Nimbral Manifest!");
            ThrowJobError();
        }
    }
}
