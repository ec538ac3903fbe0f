/*
 * Points the inherited payment at the third resource's balance, which must cover a price of at
 * least 1 to be affordable.
 */
namespace Zimbler.Economy;

/// <summary>Paid in the third resource.</summary>
public sealed class Resource3CostItem : ResourceCostItem
{
    public override string GetName => "Resource 3";

    public override string ScreenName => Texts.Of(LocalisationEnum.CurrencyResource3);

    protected override string IconName => "quests/pearl";

    protected override int Balance { get => Wallet.Resource3; set => Wallet.Resource3 = value; }
}
