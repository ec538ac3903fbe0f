/*
 * Finishes as soon as the bundle is in memory and keeps it for callers; after a failure
 * GetLoadedAssetBundle still gives null.
 */
namespace Zimbler.Loading;

/// <inheritdoc/>
public sealed class LoadAssetBundleOperationFull(string? bundleName, Action<AssetBundleLoadedArgs>? onComplete)
    : LoadAssetBundleOperation(bundleName, onComplete)
{
    private LoadedAssetBundle? m_Bundle;

    public override LoadedAssetBundle? GetLoadedAssetBundle() => m_Bundle;

    protected override void OnBundleLoaded(LoadedAssetBundle bundle)
    {
        m_Bundle = bundle;
        Finish();
    }
}
