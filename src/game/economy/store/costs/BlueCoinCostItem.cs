namespace Zimbler.Economy;

/// <summary>Paid in blue coins.</summary>
public sealed class BlueCoinCostItem : CurrencyCostItem;
