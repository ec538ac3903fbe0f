namespace Zimbler.Loading;

/// <summary>Makes the instances of an <see cref="AssetPool"/>.</summary>
public interface IAssetFactory
{
    AssetToken Create(AssetPool pool, int instance);
}
