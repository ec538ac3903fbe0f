namespace Zimbler.Economy;

/// <summary>A reward that is a number of something.</summary>
public abstract class AmountRewardItem(int amount) : RewardItem
{
    private int m_RewardAmount = amount;

    public int RewardAmount => m_RewardAmount;

    public override int GetRewardAmount => m_RewardAmount;
}
