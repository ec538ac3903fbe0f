namespace Zimbler.Loading;

/// <summary>The occasions that coins have tunes for.</summary>
public enum eMelodyTypes
{
    Default,
    CoinMultiplier,
}
