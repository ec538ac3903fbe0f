/*
 * Ties the inherited payment to the coin balance: DeductCost lowers it through Balance, then
 * OnPaid reports the amount to the quests under Currency and refreshes the displays before success
 * runs.
 */
namespace Zimbler.Economy;

/// <summary>Paid in coins.</summary>
public sealed class CoinCostItem(int amount) : CurrencyCostItem(amount)
{
    public CoinCostItem()
        : this(0)
    {
    }

    public override string GetName => "Coin";

    public override string ScreenName => Texts.Of(CostAmount == 1 ? LocalisationEnum.CurrencyASingle : LocalisationEnum.CurrencyAPlural);

    protected override string IconName => "coin";

    protected override QuestSpendXCurrency.eCurrency Currency => QuestSpendXCurrency.eCurrency.Coin;

    protected override int Balance { get => Wallet.CurrencyCoins; set => Wallet.CurrencyCoins = value; }
}
