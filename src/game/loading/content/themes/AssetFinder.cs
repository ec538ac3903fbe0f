namespace Zimbler.Loading;

/// <summary>Finds an asset that cannot be named directly, because it lies in a bundle.</summary>
public abstract class AssetFinder : Component
{
    public abstract T? GetAsset<T>()
        where T : EngineObject;
}
