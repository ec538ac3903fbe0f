namespace Zimbler.Economy;

/// <summary>The price of a gift.</summary>
public sealed class FreeCostItem : CostItem;
