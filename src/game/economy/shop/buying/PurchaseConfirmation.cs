/*
 * Shows one item with its first cost and buys it at a click, reporting success or failure to
 * BuyNowPopup. Without an item it logs an error, says that the product is unavailable and hides
 * the buy button, which leaves cancelling.
 */
namespace Zimbler.Economy;

/// <summary>The page of <see cref="BuyNowPopup"/> for an item that the player can pay, or whose price stands nowhere else.</summary>
public sealed class PurchaseConfirmation : Component
{
    [Authored] private BuyNowPopup m_MainPopup = null!;
    [Authored] private Label m_PopupText = null!;
    [Authored] private Label m_Description = null!;
    [Authored] private PriceTag m_BuyButtonObject = null!;
    [Authored] private StorePicture m_IconParent = null!;
    [Authored] private Label m_CountText = null!;

    private StoreItem? m_StoreItem;

    public void InitialSetup(StoreItem? item)
    {
        m_StoreItem = item;
        SceneObject.SetActive(true);
        m_BuyButtonObject.SceneObject.SetActive(item != null);
        m_Description.ShowDescription(item?.Rewards.FirstOrDefault());
        // Only a lone reward of 2 or more gets a count: one reward of 5 does, but a single piece
        // or a mix of rewards leaves the text blank.
        m_CountText.Text = item?.Rewards is [{ GetRewardAmount: > 1 } reward] ? reward.CountText : "";
        if (item == null)
        {
            Logger.Error("[BuyNowPopup] Store item provided for setup is null.");
            m_PopupText.Text = Texts.Of(LocalisationEnum.Error_ProductUnavailable);
            m_IconParent.Clear();
            return;
        }

        // An item without costs is displayed as free; its own Costs stay empty.
        CostItem cost = item.Costs.FirstOrDefault() ?? new FreeCostItem();
        m_PopupText.Text = Texts.Of(LocalisationEnum.BuyItemForCost, item.ItemScreenName, $"{cost.GetAmount}", Texts.Inside(cost.ScreenName));
        m_IconParent.Show(item);
        m_BuyButtonObject.Show(cost);
    }

    [Callable]
    public void ButtonEvent_OkButton() =>
        m_StoreItem?.Purchase(bought => m_MainPopup.OnPurchaseSuccess(bought, false), m_MainPopup.OnPurchaseCancel, "", save: true);
}
