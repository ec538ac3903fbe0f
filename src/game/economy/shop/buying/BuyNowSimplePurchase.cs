/*
 * Buys a coin pack and then the wanted item in one click. InitialSetup keeps both and fills the
 * page from the pack's first reward and cost and the item's coin cost. The click queues two
 * purchases on m_Chain, and the second starts from the success of the first. The end is reported
 * to BuyNowPopup: success directly, failure by way of ShowFailureMessage, which is given the
 * popup's cancel to run afterwards.
 */
namespace Zimbler.Economy;

/// <summary>The page of <see cref="BuyNowPopup"/> whose one click buys a pack of coins, and then the item with them.</summary>
public sealed class BuyNowSimplePurchase : Component
{
    [Authored] private BuyNowPopup m_MainPopup = null!;
    [Authored] private UserCurrencyUI m_CurrencyBar = null!;
    [Authored] private Label m_NotEnoughText = null!;
    [Authored] private Label m_MessageText = null!;
    [Authored] private PriceTag m_Needed = null!;
    [Authored] private Label m_AmountBeingPurchasedText = null!;
    [Authored] private StorePicture m_PackPicture = null!;
    [Authored] private StorePicture m_ItemPicture = null!;
    [Authored] private PriceTag m_Price = null!;

    private readonly ActionChain m_Chain = new();
    private StoreItem m_MainItem = null!;
    private StoreItem m_CoinTopup = null!;

    public enum eState
    {
        BuyCoinTopup,
    }

    public static string GemsAmountString(CostItem cost) =>
        AmountString(cost.GetAmount, LocalisationEnum.CurrencyPremiumSingle, LocalisationEnum.CurrencyPremiumPlural);

    public static string CoinsAmountString(CostItem cost) =>
        AmountString(cost.GetAmount, LocalisationEnum.CurrencyASingle, LocalisationEnum.CurrencyAPlural);

    /// <summary>
    /// The pack needs a first reward and a first cost, and the main item a coin cost. StoreItem
    /// looks for a pack only when the coin costs exceed the wallet.
    /// </summary>
    public void InitialSetup(StoreItem mainItem, StoreItem coinPack)
    {
        (m_MainItem, m_CoinTopup) = (mainItem, coinPack);
        SceneObject.SetActive(true);
        SetPurchaseState(eState.BuyCoinTopup);
    }

    public void SetPurchaseState(eState state)
    {
        if (state != eState.BuyCoinTopup)
        {
            return;
        }

        (RewardItem coins, CostItem price) = (m_CoinTopup.Rewards[0], m_CoinTopup.Costs[0]);
        m_MainPopup.OfferedCoinTopup = true;
        m_NotEnoughText.Text = Texts.Of(LocalisationEnum.StoreNotEnoughCurrency, Texts.Inside(Texts.Of(LocalisationEnum.CurrencyAPlural)));
        // The last argument is empty here, which can leave a space before the question mark;
        // Replace closes that gap.
        m_MessageText.Text = Texts.Of(LocalisationEnum.BuyItemForCost, coins.ItemScreenNameWithAmount, Texts.Inside(GemsAmountString(price)), "").Replace(" ?", "?");
        m_AmountBeingPurchasedText.Text = $"{coins.GetRewardAmount}";
        CoinCostItem needed = m_MainItem.GetCostItem<CoinCostItem>()!;
        m_Needed.Show(needed, $"x{needed.GetAmount}");
        m_PackPicture.Show(m_CoinTopup);
        m_ItemPicture.Show(m_MainItem);
        m_Price.Show(price);
        m_CurrencyBar.SetCoinWarning(true);
        m_CurrencyBar.SetGemWarning(false);
    }

    [Callable]
    public void ButtonClick_SimpleTopup()
    {
        m_Chain.Stop();
        // The pack has to come first, because its coins help to pay for the item. If it fails,
        // next is not called and the item is not tried.
        m_Chain.Add(next => m_CoinTopup.Purchase(_ => next!(), () => OnFailure(m_CoinTopup), "", save: true));
        m_Chain.Add(_ => m_MainItem.Purchase(bought => m_MainPopup.OnPurchaseSuccess(bought, false), () => OnFailure(m_MainItem), "", save: true));
        m_Chain.DoChain();
    }

    private static string AmountString(int amount, LocalisationEnum one, LocalisationEnum many) => $"{amount} {Texts.Of(amount == 1 ? one : many)}";

    private void OnFailure(StoreItem item) => BuyNowPopup.ShowFailureMessage(item, m_MainPopup.OnPurchaseCancel);
}
