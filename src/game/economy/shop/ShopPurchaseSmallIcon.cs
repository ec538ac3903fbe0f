namespace Zimbler.Economy;

/// <summary>A tile in the shop that always sells the same item.</summary>
public sealed class ShopPurchaseSmallIcon : Component
{
    [Authored] private StoreItemIDField m_StoreItem = new();
    [Authored] private Label m_TitleText = null!;
    [Authored] private Label m_AmountText = null!;
    [Authored] private PriceTag m_Price = null!;
    [Authored] private StorePicture m_Picture = null!;

    private CostItem? m_Cost;
    private int m_Held;

    [Callable]
    public void OnClickIcon() => m_StoreItem.StoreItem?.PurchaseWithConfirmationAndTopup(bought => bought.ShowSuccessPopup(null), null, "MainShop");

    // At every visit, since the language or the prices may have changed.
    protected override void OnEnable()
    {
        m_Cost = null;
        if (m_StoreItem.StoreItem is { Rewards: [{ } reward, ..], Costs: [{ } cost, ..] } item)
        {
            m_TitleText.Text = item.ItemScreenName;
            m_AmountText.Text = reward.CountText;
            m_Picture.Show(item);
            ShowPrice(m_Cost = cost);
        }
    }

    protected override void OnFrame()
    {
        if (m_Cost != null && m_Cost.GetPlayersCurrentAmount() != m_Held)
        {
            ShowPrice(m_Cost);
        }
    }

    /// <summary>The purse tells how much money he has. Of all else this is the only place that does.</summary>
    private void ShowPrice(CostItem cost)
    {
        m_Held = cost.GetPlayersCurrentAmount();
        m_Price.Show(cost, cost is CurrencyCostItem ? cost.GetAmountString : $"{m_Held} / {cost.GetAmount}");
    }
}
