namespace Zimbler.Economy;

/// <summary>Paid in the third resource.</summary>
public sealed class Resource3CostItem : ResourceCostItem
{
    public override string GetName => "Resource 3";

    protected override int Balance { get => Wallet.Resource3; set => Wallet.Resource3 = value; }
}
