namespace Zimbler.Loading;

/// <summary>Where an <see cref="AssetToken"/> goes back to.</summary>
public interface IAssetTokenHandler
{
    void Return(AssetToken token);
}
