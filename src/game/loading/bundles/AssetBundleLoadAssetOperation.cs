/*
 * Ends in its first Update, one way or the other: a null bundle name makes it a barrier that
 * finishes with no asset, and otherwise the content is loaded within that same call, a miss
 * becoming the operation's error.
 */
namespace Zimbler.Loading;

/// <summary>Loads one asset or template from the content folder that has the bundle's name.</summary>
public sealed class AssetBundleLoadAssetOperation(
    string? bundleName, string? assetName, Type? type, Action<AssetBundleLoadedArgs>? onComplete)
    : AssetBundleLoadOperation(bundleName, onComplete)
{
    public EngineObject? Asset { get; private set; }

    /// <summary>
    /// An asset of another type gives null, just as a missing one does.
    /// </summary>
    public T? GetAsset<T>()
        where T : EngineObject => Asset as T;

    protected override void Update()
    {
        if (BundleName == null)
        {
            Finish();
            return;
        }

        Asset = Content.Load($"{BundleName}/{assetName}", type ?? typeof(SceneObject));
        Finish(Asset == null ? $"The bundle {BundleName} has no {assetName}." : null);
    }
}
