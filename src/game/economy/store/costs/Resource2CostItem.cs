/*
 * Points the inherited payment at the second resource's balance; a price below 1 is refused by the
 * CanAfford of ResourceCostItem.
 */
namespace Zimbler.Economy;

/// <summary>Paid in the second resource.</summary>
public sealed class Resource2CostItem : ResourceCostItem
{
    public override string GetName => "Resource 2";

    public override string ScreenName => Texts.Of(LocalisationEnum.CurrencyResource2);

    protected override string IconName => "quests/glass";

    protected override int Balance { get => Wallet.Resource2; set => Wallet.Resource2 = value; }
}
