/*
 * Fills one slot with an item, shows its picture and price, and sells it through the item's own
 * purchase. Both Initialize overloads end in the one that takes an item, and until that has found
 * one a click does nothing. Whether the slot is sold out is read from the saved data each time, so
 * a purchase must be stamped there before the display is refreshed.
 */
namespace Zimbler.Economy;

/// <summary>One slot in the shop's row of featured items. It can be bought once a day.</summary>
public sealed partial class ShopFeaturedItem : Component
{
    /// <summary>What it sells in the first periods; after those it draws from the bucket.</summary>
    [Authored] private StoreItemIDField[] m_InitialItems = [];
    [Authored] private string m_ItemBucketToUse = "";
    [Authored] private Label m_ItemName = null!;
    [Authored] private PriceTag m_Price = null!;
    [Authored] private Label m_PreviousCostText = null!;
    [Authored] private StorePicture m_ItemImageParent = null!;
    [Authored] private SceneObject m_SoldOutShow = null!;
    [Authored] private SceneObject m_SoldOutHide = null!;

    private StoreItem? m_StoreItem;
    private int m_SlotIdx;
    private bool m_Purchasing;

    public bool Purchasing { get => m_Purchasing; set => m_Purchasing = value; }

    private static StorePlayerData Saved => MiscData.Instance.StorePlayerData;

    private bool IsSoldOut => Saved.HasPurchasedFeaturedItemToday(m_SlotIdx);

    /// <summary>
    /// With three initial items, counts 0 to 2 take them in turn, and from 3 on the bucket is drawn
    /// from.
    /// </summary>
    public void Initialize(int count, int slot) =>
        Initialize(m_InitialItems.ElementAtOrDefault(count) is { } set ? set.StoreItem : ReplicatorItemsManager.DrawReward(m_ItemBucketToUse), slot);

    /// <summary>A slot that is sold out keeps what was bought, under its stamp.</summary>
    public void Initialize(StoreItem? item, int slot)
    {
        (Purchasing, m_SlotIdx) = (false, slot);
        // IsSoldOut reads m_SlotIdx, so the slot number has to be set before this line. The passed
        // item steps in when the saved one cannot be found.
        m_StoreItem = IsSoldOut ? Saved.GetCurrentFeaturedItem(slot) ?? item : item;
        ShowWhetherSoldOut();
        SceneObject.SetActive(m_StoreItem != null);
        if (m_StoreItem == null)
        {
            Logger.Error("Could not get store item for feature item in shop");
            return;
        }

        Saved.SetCurrentFeaturedItem(slot, m_StoreItem);
        m_ItemName.Text = m_StoreItem.ItemScreenNameWithAmount;
        m_ItemImageParent.Show(m_StoreItem.Rewards[0]);
        ShowPrice(m_StoreItem.Costs[0]);
    }

    [Callable]
    public void ButtonEvent_Buy()
    {
        if (m_StoreItem != null && !Purchasing && !IsSoldOut)
        {
            Purchasing = true;
            // The flag goes up before the call, so that a callback which runs at once can still
            // clear it.
            m_StoreItem.Purchase(OnBought, () => Purchasing = false, "FeaturedItem", save: true);
        }
    }

    private void OnBought(StoreItem item)
    {
        Purchasing = false;
        Saved.PurchaseFeaturedItem(m_SlotIdx);
        ShowWhetherSoldOut();
        item.ShowSuccessPopup(null);
    }

    private void ShowPrice(CostItem cost)
    {
        m_Price.Show(cost);
        m_PreviousCostText.ShowFullPrice(cost);
    }

    private void ShowWhetherSoldOut()
    {
        m_SoldOutShow.SetActive(IsSoldOut);
        m_SoldOutHide.SetActive(!IsSoldOut);
        GetComponent<Button>()!.Interactable = !IsSoldOut;
    }
}
