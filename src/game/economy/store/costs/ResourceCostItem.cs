namespace Zimbler.Economy;

/// <summary>A price in one of the resources that levels drop.</summary>
public abstract class ResourceCostItem() : AmountCostItem(0)
{
    public override bool CanAfford() => CostAmount >= 1 && base.CanAfford();
}
