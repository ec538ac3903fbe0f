namespace Zimbler.Economy;

/// <summary>Paid in the tokens of one prize machine.</summary>
public sealed class ReplicatorTokenCostItem : AmountCostItem
{
    private ReplicatorRoom.eReplicatorColour m_ReplicatorID;

    public ReplicatorRoom.eReplicatorColour ReplicatorID => m_ReplicatorID;
}
