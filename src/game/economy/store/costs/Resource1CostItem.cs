/*
 * Points the inherited payment at the first resource's balance; the amount starts at 0, which
 * ResourceCostItem treats as not affordable.
 */
namespace Zimbler.Economy;

/// <summary>Paid in the first resource.</summary>
public sealed class Resource1CostItem : ResourceCostItem
{
    public override string GetName => "Resource 1";

    public override string ScreenName => Texts.Of(LocalisationEnum.CurrencyResource1);

    protected override string IconName => "quests/moss";

    protected override int Balance { get => Wallet.Resource1; set => Wallet.Resource1 = value; }
}
