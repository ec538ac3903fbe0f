namespace Zimbler.Economy;

/// <summary>A spin of a prize machine that happens at once.</summary>
public sealed class ForcedReplicatorTokenRewardItem : RewardItem
{
    private GenericDataCache.ReplicatorData m_ReplicatorData;
    [NotNull, Validate] private StoreItemIDField? m_BackupReward;

    public GenericDataCache.ReplicatorData ReplicatorData => m_ReplicatorData;

    /// <summary>Given when the bucket yields nothing.</summary>
    public StoreItem? BackupReward => m_BackupReward?.StoreItem;

    public override int GetRewardAmount => 1;

    protected override string? Problem =>
        string.IsNullOrEmpty(m_ReplicatorData.ItemBucketToUse) ? "[ForcedReplicatorRewardItem] Reward bucket has no items in it" : null;
}
