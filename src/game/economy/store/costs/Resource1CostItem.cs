namespace Zimbler.Economy;

/// <summary>Paid in the first resource.</summary>
public sealed class Resource1CostItem : ResourceCostItem
{
    public override string GetName => "Resource 1";

    protected override int Balance { get => Wallet.Resource1; set => Wallet.Resource1 = value; }
}
