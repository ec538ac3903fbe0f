namespace Zimbler.Loading;

/// <summary>For components on a pooled template's root that must reset themselves.</summary>
public interface IAssetTokenMessages
{
    void OnTakenFromPool();

    void OnReturnToPool();
}
