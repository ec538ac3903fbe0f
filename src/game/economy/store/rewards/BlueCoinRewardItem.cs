/*
 * Adds blue coins to the wallet, refreshes the displays and logs the gain on the store item.
 */
namespace Zimbler.Economy;

/// <summary>Blue coins.</summary>
public sealed class BlueCoinRewardItem(int amount) : AmountRewardItem(amount)
{
    public BlueCoinRewardItem()
        : this(0)
    {
    }

    public override string Name => "Currency Premimum";

    public override string ItemScreenName => Texts.Of(RewardAmount < 2 ? LocalisationEnum.CurrencyPremiumSingle : LocalisationEnum.CurrencyPremiumPlural);

    public override void GiveReward(StoreItem item)
    {
        // Summed as long, then clamped: 2147483640 plus 100 stops at 2147483647 where an int would
        // wrap to a negative balance.
        Wallet.CurrencyGems = int.CreateSaturating((long)Wallet.CurrencyGems + RewardAmount);
        Wallet.RefreshDisplays();
        item.LogPurchasedCurrency("PremiumCurrency");
    }

    public override string ToString() => "Blue Coin";
}
