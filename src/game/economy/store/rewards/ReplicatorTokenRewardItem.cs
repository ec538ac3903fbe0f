namespace Zimbler.Economy;

/// <summary>Tokens for one prize machine.</summary>
public sealed class ReplicatorTokenRewardItem() : AmountRewardItem(0)
{
    private ReplicatorRoom.eReplicatorColour m_ReplicatorID;

    public ReplicatorRoom.eReplicatorColour ReplicatorID => m_ReplicatorID;

    protected override string Tag => "ReplicatorRewardItem";
}
