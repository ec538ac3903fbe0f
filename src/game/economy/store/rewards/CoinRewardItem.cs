namespace Zimbler.Economy;

/// <summary>Coins.</summary>
public sealed class CoinRewardItem(int amount) : AmountRewardItem(amount)
{
    public CoinRewardItem()
        : this(0)
    {
    }
}
