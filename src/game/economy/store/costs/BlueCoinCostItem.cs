/*
 * Supplies the blue coin balance and names to the payment inherited from AmountCostItem, which
 * lowers Balance, calls OnPaid and then reports success. CanAfford is not asked again on that
 * path, so the caller must have done so.
 */
namespace Zimbler.Economy;

/// <summary>Paid in blue coins.</summary>
public sealed class BlueCoinCostItem(int amount) : CurrencyCostItem(amount)
{
    private const int WorthInCoins = 50;

    public BlueCoinCostItem()
        : this(0)
    {
    }

    public override string GetName => Texts.Of(LocalisationEnum.CurrencyPremiumPlural);

    public override string ScreenName => CostAmount == 1 ? Texts.Of(LocalisationEnum.CurrencyPremiumSingle) : GetName;

    protected override string IconName => "blue_coin";

    protected override QuestSpendXCurrency.eCurrency Currency => QuestSpendXCurrency.eCurrency.BlueCoin;

    protected override int Balance { get => Wallet.CurrencyGems; set => Wallet.CurrencyGems = value; }

    public override string ToString() => "Blue Coin";

    /// <summary>Who spends blue coins is offered other bundles for some days.</summary>
    protected override void OnPaid()
    {
        // Counted in coins: a price of 3 adds 150. The base call then reports the spending to
        // quests and refreshes the displays.
        MiscData.Instance.AddMetaValue(CostAmount * WorthInCoins);
        base.OnPaid();
    }
}
