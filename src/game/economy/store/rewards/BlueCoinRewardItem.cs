namespace Zimbler.Economy;

/// <summary>Blue coins.</summary>
public sealed class BlueCoinRewardItem(int amount) : AmountRewardItem(amount)
{
    public BlueCoinRewardItem()
        : this(0)
    {
    }
}
