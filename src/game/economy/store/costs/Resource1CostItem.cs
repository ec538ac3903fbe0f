namespace Zimbler.Economy;

/// <summary>Paid in the first resource.</summary>
public sealed class Resource1CostItem : AmountCostItem;
