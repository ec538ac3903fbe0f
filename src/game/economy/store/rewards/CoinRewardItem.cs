/*
 * Adds coins to the wallet, refreshes the displays and logs the gain on the store item.
 */
namespace Zimbler.Economy;

/// <summary>Coins.</summary>
public sealed class CoinRewardItem(int amount) : AmountRewardItem(amount)
{
    public CoinRewardItem()
        : this(0)
    {
    }

    public override string Name => "Coin";

    public override string ItemScreenName => Texts.Of(RewardAmount == 1 ? LocalisationEnum.CurrencyASingle : LocalisationEnum.CurrencyAPlural);

    public override void GiveReward(StoreItem item)
    {
        // The long sum is clamped to the int range, so a nearly full wallet stops at the maximum.
        Wallet.CurrencyCoins = int.CreateSaturating((long)Wallet.CurrencyCoins + RewardAmount);
        Wallet.RefreshDisplays();
        item.LogPurchasedCurrency("Soft");
    }

    public override string ToString() => "Coin Reward";
}
