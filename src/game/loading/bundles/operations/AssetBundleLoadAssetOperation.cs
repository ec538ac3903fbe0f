namespace Zimbler.Loading;

/// <summary>Loads one asset or template from a bundle.</summary>
public abstract class AssetBundleLoadAssetOperation(string? bundleName, Action<AssetBundleLoadedArgs>? onComplete)
    : AssetBundleLoadOperation(bundleName, onComplete), IResourceAdapterRequest
{
    /// <summary>None until it is done, and when the bundle has no such thing.</summary>
    public abstract EngineObject? Asset { get; }

    public T? GetAsset<T>()
        where T : EngineObject => Asset as T;
}
