namespace Zimbler.Economy;

/// <summary>Paid by watching an advert.</summary>
public sealed class AdvertCostItem : CostItem;
