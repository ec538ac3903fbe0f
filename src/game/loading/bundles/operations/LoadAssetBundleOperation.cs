/*
 * Adds to the base operation a way to read the bundle that it loaded.
 */
namespace Zimbler.Loading;

/// <summary>Brings a bundle into memory.</summary>
public abstract class LoadAssetBundleOperation(string? bundleName, Action<AssetBundleLoadedArgs>? onComplete)
    : AssetBundleLoadOperation(bundleName, onComplete)
{
    public abstract LoadedAssetBundle? GetLoadedAssetBundle();
}
