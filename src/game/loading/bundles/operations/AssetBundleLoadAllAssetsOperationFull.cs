/*
 * When the bundle is in memory, loads its assets of the given type within that one update and
 * finishes, without setting a request.
 */
namespace Zimbler.Loading;

/// <inheritdoc/>
public sealed class AssetBundleLoadAllAssetsOperationFull(string bundleName, Type type, Action<AssetBundleLoadedArgs>? onComplete)
    : AssetBundleLoadAssetsOperation(bundleName, onComplete)
{
    private EngineObject[]? m_Assets;

    public override T[]? GetAssets<T>() => m_Assets?.OfType<T>().ToArray();

    protected override void OnBundleLoaded(LoadedAssetBundle bundle)
    {
        m_Assets = bundle.m_AssetBundle.LoadAll(type);
        Finish();
    }
}
