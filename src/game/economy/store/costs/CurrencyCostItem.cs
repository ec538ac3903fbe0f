namespace Zimbler.Economy;

/// <summary>A price in money, which the shop can show as reduced.</summary>
public abstract class CurrencyCostItem(int amount) : AmountCostItem(amount)
{
    private int m_ReducedFrom;

    public override bool TryTopUpIfCantAfford => true;

    protected abstract QuestSpendXCurrency.eCurrency Currency { get; }

    /// <summary>0 when the price is not reduced.</summary>
    public override int GetFullPriceAmount() => m_ReducedFrom;

    protected override void OnPaid()
    {
        if (QuestManager.Instance != null)
        {
            QuestManager.Instance.OnSpendCurrency(Currency, CostAmount);
        }
        Wallet.RefreshDisplays();
    }
}
