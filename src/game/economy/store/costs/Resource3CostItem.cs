namespace Zimbler.Economy;

/// <summary>Paid in the third resource.</summary>
public sealed class Resource3CostItem : AmountCostItem;
