namespace Zimbler.Loading;

/// <summary>Loads from one bundle, through one queue.</summary>
public sealed class AssetBundleResourceAdapter(string bundleFullName, int asyncQueue) : IResourceAdapter
{
    public bool IsBundleLoaded => AssetBundleManager.Instance.GetLoadedAssetBundle(bundleFullName, out _) != null;

    public LoadAssetBundleOperation? LoadBundle() => AssetBundleManager.Instance.LoadAssetBundle(bundleFullName, asyncQueue);

    /// <summary>The bundle and its dependencies have to be in memory.</summary>
    public EngineObject? Load(string resourcePath, Type type) => AssetBundleManager.Instance.LoadAssetSync(bundleFullName, resourcePath, type);

    public IResourceAdapterRequest? LoadAsync(string resourcePath, Type type) =>
        AssetBundleManager.Instance.LoadAssetAsync(bundleFullName, resourcePath, type, asyncQueue);
}
