/*
 * Starts an asynchronous load once the bundle is in memory; the base class then watches Request
 * and finishes when it is done.
 */
namespace Zimbler.Loading;

/// <inheritdoc/>
public sealed class AssetBundleLoadAssetOperationFull(string? bundleName, string assetName, Type type, Action<AssetBundleLoadedArgs>? onComplete)
    : AssetBundleLoadAssetOperation(bundleName, onComplete)
{
    private AssetLoad<EngineObject>? m_Load;

    public override EngineObject? Asset => m_Load?.Result;

    protected override void OnBundleLoaded(LoadedAssetBundle bundle)
    {
        Request = m_Load = bundle.m_AssetBundle.LoadAsync(assetName, type);
        // Hands on a priority that was set while the bundle was still awaited.
        m_Load.Priority = Priority;
    }
}
