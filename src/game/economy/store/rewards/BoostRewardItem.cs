namespace Zimbler.Economy;

/// <summary>Uses of one boost.</summary>
public sealed class BoostRewardItem() : AmountRewardItem(0)
{
    [NotNull, Validate] private BoostIDField? m_BoostID;

    public BoostID? BoostID => m_BoostID?.BoostID;

    protected override string Tag => "CheckpointFlagBoostRewardItem";
}
