/*
 * Each call copies the reference object through AssetToken, which puts the instance number in the
 * copy's name, then lets the optional callback prepare the token before the caller gets it.
 */
namespace Zimbler.Loading;

/// <summary>Makes numbered copies of one template, component or asset.</summary>
public sealed class DefaultAssetFactory(EngineObject referenceObject, DefaultAssetFactory.AssetCreation? assetCreationCallback = null) : IAssetFactory
{
    public delegate void AssetCreation(AssetToken token);

    public AssetToken Create(AssetPool pool, int instance)
    {
        var token = AssetToken.InstantiateFromReference(pool, referenceObject, instance);
        assetCreationCallback?.Invoke(token);
        return token;
    }
}
