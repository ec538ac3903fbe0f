namespace Zimbler.Economy;

/// <summary>A spin of a prize machine that happens at once.</summary>
public sealed class ForcedReplicatorTokenRewardItem : RewardItem
{
    private GenericDataCache.ReplicatorData m_ReplicatorData;
    [NotNull, Validate] private StoreItemIDField? m_BackupReward;
    [NonSerialized] private StoreItem? m_RewardedItem;

    public GenericDataCache.ReplicatorData ReplicatorData => m_ReplicatorData;

    /// <summary>Given when the bucket yields nothing.</summary>
    public StoreItem? BackupReward => m_BackupReward?.StoreItem;

    /// <summary>What was given last time, for the wheel to stop on.</summary>
    public StoreItemID? AwardedPrize => m_RewardedItem?.GetID;

    public override string Name => "Forced Replicator Token";

    public override string ItemScreenName => ReplicatorTokenRewardItem.NameOf(m_ReplicatorData.Type, 1);

    public override int GetRewardAmount => 1;

    protected override string? Problem =>
        string.IsNullOrEmpty(m_ReplicatorData.ItemBucketToUse) ? "[ForcedReplicatorRewardItem] Reward bucket has no items in it" : null;

    /// <summary>Gives the prize now, and a token for the spin that will show it.</summary>
    public override void GiveReward(StoreItem item)
    {
        ReplicatorTokenRewardItem.Give(m_ReplicatorData.Type, 1);
        StoreItem? prize = m_RewardedItem = ReplicatorItemsManager.DrawReward(m_ReplicatorData.ItemBucketToUse) ?? BackupReward;
        foreach (RewardItem reward in prize?.Rewards.Where(reward => reward != this) ?? [])
        {
            reward.GiveReward(prize!);
        }
    }

    public override bool IsSameItem(RewardItem? other) => false;
}
