/*
 * Adds tokens to the machine of one colour. Giving and naming are static because
 * ForcedReplicatorTokenRewardItem uses them too, for a single token of its own machine.
 */
using static Zimbler.Hub.ReplicatorRoom;

namespace Zimbler.Economy;

/// <summary>Tokens for one prize machine.</summary>
public sealed class ReplicatorTokenRewardItem() : AmountRewardItem(0)
{
    private eReplicatorColour m_ReplicatorID;

    public eReplicatorColour ReplicatorID => m_ReplicatorID;

    public override string Name => "Replicator Token";

    public override string ItemScreenName => NameOf(m_ReplicatorID, RewardAmount);

    protected override string Tag => "ReplicatorRewardItem";

    public override void GiveReward(StoreItem item) => Give(m_ReplicatorID, RewardAmount);

    /// <summary>
    /// The colour decides, not the amount: 3 gold and 10 gold tokens are the same item, gold and
    /// silver are not.
    /// </summary>
    public override bool IsSameItem(RewardItem? other) => other is ReplicatorTokenRewardItem tokens && tokens.m_ReplicatorID == m_ReplicatorID;

    /// <summary>
    /// The key is the enum name, as in ReplicatorTokenCostItem, so tokens given here are the ones
    /// spent there.
    /// </summary>
    internal static void Give(eReplicatorColour colour, int amount) => GameProgress.Instance.GetReplicatorUserData($"{colour}").Tokens += amount;

    /// <summary>
    /// Only exactly 1 takes the singular, so 0 reads as plural. A colour without its own arm gets
    /// the last one's texts.
    /// </summary>
    internal static string NameOf(eReplicatorColour colour, int amount) => Texts.Of(colour switch
    {
        eReplicatorColour.Silver => amount == 1 ? LocalisationEnum.ReplicatorSilverTokenSingle : LocalisationEnum.ReplicatorSilverTokenPlural,
        eReplicatorColour.Gold => amount == 1 ? LocalisationEnum.ReplicatorGoldTokenSingle : LocalisationEnum.ReplicatorGoldTokenPlural,
        eReplicatorColour.Prism => amount == 1 ? LocalisationEnum.ReplicatorPrismTokenSingle : LocalisationEnum.ReplicatorPrismTokenPlural,
        eReplicatorColour.Preview => amount == 1 ? LocalisationEnum.ReplicatorPreviewTokenSingle : LocalisationEnum.ReplicatorPreviewTokenPlural,
        _ => amount == 1 ? LocalisationEnum.ReplicatorUnlock : LocalisationEnum.ReplicatorEventTokenPlural,
    });
}
