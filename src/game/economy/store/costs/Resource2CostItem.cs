namespace Zimbler.Economy;

/// <summary>Paid in the second resource.</summary>
public sealed class Resource2CostItem : AmountCostItem;
