namespace Zimbler.StandIns;

/// <summary>Stands in for the boost that makes coins count more than once.</summary>
public sealed class CoinMultiplier : BoostBase
{
    public int CoinMultiplierAmount => 0;
}
