/*
 * Charges tokens held per machine colour, with the check and the deduction inherited from
 * AmountCostItem and both going through Balance.
 */
namespace Zimbler.Economy;

/// <summary>Paid in the tokens of one prize machine.</summary>
public sealed class ReplicatorTokenCostItem(int amount, ReplicatorRoom.eReplicatorColour colour) : AmountCostItem(amount)
{
    private ReplicatorRoom.eReplicatorColour m_ReplicatorID = colour;

    public ReplicatorTokenCostItem()
        : this(0, default)
    {
    }

    public ReplicatorRoom.eReplicatorColour ReplicatorID => m_ReplicatorID;

    public override string GetName => Texts.Of(CostAmount < 2 ? LocalisationEnum.ReplicatorTokenSingle : LocalisationEnum.ReplicatorTokenPlural);

    protected override string IconName => "token";

    protected override int Balance { get => Machine.Tokens; set => Machine.Tokens = value; }

    /// <summary>
    /// Looked up by the colour's enum name, the same key ReplicatorTokenRewardItem gives under, so
    /// renaming a colour would point both at another entry.
    /// </summary>
    private ReplicatorUserData Machine => GameProgress.Instance.GetReplicatorUserData($"{m_ReplicatorID}");

    public override string ToString() => "Replicator Token";
}
