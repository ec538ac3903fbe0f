namespace Zimbler.Economy;

/// <summary>Paid in coins.</summary>
public sealed class CoinCostItem : CurrencyCostItem;
