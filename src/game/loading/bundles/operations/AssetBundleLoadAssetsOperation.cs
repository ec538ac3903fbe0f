namespace Zimbler.Loading;

/// <summary>Loads all assets of one type from a bundle.</summary>
public abstract class AssetBundleLoadAssetsOperation(string bundleName, Action<AssetBundleLoadedArgs>? onComplete)
    : AssetBundleLoadOperation(bundleName, onComplete)
{
    /// <summary>None until they are there.</summary>
    public abstract T[]? GetAssets<T>()
        where T : EngineObject;
}
