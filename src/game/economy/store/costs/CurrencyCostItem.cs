namespace Zimbler.Economy;

/// <summary>A price in money, which the shop can show as reduced.</summary>
public abstract class CurrencyCostItem : AmountCostItem
{
    private int m_ReducedFrom;

    /// <summary>0 when the price is not reduced.</summary>
    public override int GetFullPriceAmount() => m_ReducedFrom;
}
