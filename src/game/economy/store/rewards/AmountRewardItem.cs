namespace Zimbler.Economy;

/// <summary>A reward that is a number of something.</summary>
public abstract class AmountRewardItem(int amount) : RewardItem
{
    private int m_RewardAmount = amount;

    public int RewardAmount { get => m_RewardAmount; protected set => m_RewardAmount = value; }

    public override int GetRewardAmount => m_RewardAmount;
}
