namespace Zimbler.Loading;

/// <summary>Makes a bundle available. A shipped one only has to wait for its turn.</summary>
public sealed class LoadAssetBundleOperation(string bundleName, Action<AssetBundleLoadedArgs>? onComplete)
    : AssetBundleLoadOperation(bundleName, onComplete)
{
    protected override void Update() => Finish();
}
