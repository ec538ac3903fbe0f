namespace Zimbler.Economy;

/// <summary>Experience for the outfit being worn, as a share of its current level.</summary>
public sealed class CostumeXPRewardItem : RewardItem
{
    private int m_XPPercent;

    public int XPPercent => m_XPPercent;

    public override int GetRewardAmount => m_XPPercent;
}
