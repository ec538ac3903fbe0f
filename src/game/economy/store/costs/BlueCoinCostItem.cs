namespace Zimbler.Economy;

/// <summary>Paid in blue coins.</summary>
public sealed class BlueCoinCostItem(int amount) : CurrencyCostItem(amount)
{
    public BlueCoinCostItem()
        : this(0)
    {
    }

    public override string GetName => Text(LocalisationEnum.CurrencyPremiumPlural);

    protected override QuestSpendXCurrency.eCurrency Currency => QuestSpendXCurrency.eCurrency.BlueCoin;

    protected override int Balance { get => Wallet.CurrencyGems; set => Wallet.CurrencyGems = value; }

    public override string ToString() => "Blue Coin";
}
