namespace Zimbler.Lifecycle;

/// <summary>What a run counts. A pickup is counted by the name of its definition, which is one of these.</summary>
public enum eCollectableStoreType
{
    Coin,
    BlueCoin,
    SecretRoute,
    ZimbleBean,
    EventCCurrency,
    Resource1,
    Resource2,
    Resource3,
    CoinSet,
    Character,
    _Max,
}
