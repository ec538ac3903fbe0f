/*
 * Adds uses to the boost that the authored ID names, looking it up in the BoostManager at each
 * call. Without an ID or a matching boost the texts are empty and nothing is given.
 */
namespace Zimbler.Economy;

/// <summary>Uses of one boost.</summary>
public sealed class BoostRewardItem() : AmountRewardItem(0)
{
    [NotNull, Validate] private BoostIDField? m_BoostID;

    public BoostID? BoostID => m_BoostID?.BoostID;

    public override string? Name => BoostID?.ID;

    public override string ItemScreenName => Boost?.BoostName ?? "";

    public override string Description => Boost?.BoostDescription ?? "";

    protected override string Tag => "CheckpointFlagBoostRewardItem";

    private BoostBase? Boost => BoostID is { } id ? BoostManager.Instance.GetBoost(id) : null;

    public override void GiveReward(StoreItem item) => Boost?.IncreaseBoostQuantity(RewardAmount);

    /// <summary>
    /// Compares the boost alone, so 1 use and 5 uses of it count as the same.
    /// </summary>
    public override bool IsSameItem(RewardItem? other) => other is BoostRewardItem boost && boost.m_BoostID?.Guid == m_BoostID?.Guid;
}
