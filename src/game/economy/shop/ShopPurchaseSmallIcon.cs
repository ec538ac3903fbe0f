namespace Zimbler.Economy;

/// <summary>A tile in the shop that always sells the same item.</summary>
public sealed class ShopPurchaseSmallIcon : Component
{
    [Authored] private StoreItemIDField m_StoreItem = new();
    [Authored] private Label m_TitleText = null!;
    [Authored] private Label m_AmountText = null!;
    [Authored] private CostLabel m_CostText = null!;
    [Authored] private StorePicture m_Picture = null!;
    [Authored] private StorePicture m_CostIcon = null!;

    [Callable]
    public void OnClickIcon() => m_StoreItem.StoreItem?.PurchaseWithConfirmationAndTopup(bought => bought.ShowSuccessPopup(null), null, "MainShop");

    // At every visit, since the language or the prices may have changed.
    protected override void OnEnable()
    {
        if (m_StoreItem.StoreItem is { Rewards: [{ } reward, ..], Costs: [{ } cost, ..] } item)
        {
            m_TitleText.Text = item.ItemScreenName;
            m_AmountText.Text = reward.CountText;
            m_CostText.Show(cost, $"{cost.GetAmount} {cost.ScreenName}");
            m_Picture.Show(item);
            m_CostIcon.Show(cost);
        }
    }
}
