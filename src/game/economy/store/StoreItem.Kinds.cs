namespace Zimbler.Economy;

// What a tool that edits the data would add next. The game goes by the classes of the costs and rewards.
public partial class StoreItem
{
    internal eCostType m_CostItemType;
    internal eRewardType m_RewardItemType;

    public enum eCostType
    {
        Advert, Free, Coin, BlueCoin, ReplicatorToken = 5, Resource1, Resource2, Resource3,
    }

    public enum eRewardType
    {
        BlueCoin, Boost, Coin, Continue, CostumeXP, ZimbleCharacter, InfiniteLives, Life, ReplicatorToken, CostumeLevel, ForcedReplicatorToken,
    }
}
