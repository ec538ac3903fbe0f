namespace Zimbler.Economy;

/// <summary>Makes every coin count more than once.</summary>
public sealed class CoinMultiplier : BoostBase
{
    [Authored] private int m_CoinMultiplierAmount = 2;

    public int CoinMultiplierAmount => m_CoinMultiplierAmount;
}
