/*
 * Looks for a bundle that covers the wanted item, offers it on a card, and tells the parent popup
 * how the player's visit to it ended. InitialSetup must run first, since the callbacks use the
 * parent and the bundle it stores. The card is copied once and reused by later setups, and the
 * whole offer is switched off when no bundle fits.
 */
namespace Zimbler.Economy;

/// <summary>Beside the pack of coins: a bundle of the shop that holds all that the wanted item would give.</summary>
public sealed class BuyNowBundleOffer : Component
{
    internal const string MetricKey = "AlternateBundle";
    internal const string NoBundle = "None";

    [Authored] private Transform m_BannerBundleParent = null!;
    [Authored] private ShopBundle m_BannerBundleTemplate = null!;

    private ShopBundle? m_Widget;
    private DynamicStoreItem? m_AlternateBundle;
    private BuyNowPopup m_ParentPopup = null!;

    /// <summary>The first that is available, or else the first that is not sold out.</summary>
    public static DynamicStoreItem? FindAlternateBundle(StoreItem item)
    {
        // All is true for an empty list, so without the length check an item that has no rewards
        // would match every bundle not sold out. A missing storefront gives no candidates.
        DynamicStoreItem[] holding =
        [
            .. StoreDataManager.Instance.GetDynamicStorefront(DynamicStoreItemCollection.eStoreFrontType.Main)?.Items
                .Where(bundle => !bundle.IsSoldOut && item.Rewards.Length > 0 && item.Rewards.All(reward => StoreItemHasReward(bundle, reward))) ?? [],
        ];
        return holding.FirstOrDefault(bundle => bundle.IsAvailable) ?? holding.FirstOrDefault();
    }

    /// <summary>
    /// Amounts are not added up: a wanted 100 needs one reward of at least 100, and two of 50 do
    /// not meet it.
    /// </summary>
    public static bool StoreItemHasReward(StoreItem item, RewardItem wanted) =>
        item.Rewards.Any(reward => reward.IsSameItem(wanted) && reward.GetRewardAmount >= wanted.GetRewardAmount);

    public void InitialSetup(StoreItem mainItem, BuyNowPopup parent, Dictionary<string, string> metricParameters)
    {
        (m_ParentPopup, m_AlternateBundle) = (parent, FindAlternateBundle(mainItem));
        metricParameters[MetricKey] = m_AlternateBundle?.Name ?? NoBundle;
        if (m_AlternateBundle != null)
        {
            m_Widget ??= m_BannerBundleTemplate.Copy(m_BannerBundleParent);
            m_Widget.Initialise(m_AlternateBundle, destroyOnPurchase: false, OnPurchaseSuccess, OnCancelPurchase, OnPurchaseFail);
            // Has to follow Initialise, which shows the timer on a new card. It also makes the
            // popup opened from the card untimed.
            m_Widget.HideTimer();
        }

        SceneObject.SetActive(m_AlternateBundle != null);
    }

    private void OnPurchaseSuccess()
    {
        m_ParentPopup.LogOpenedBundle();
        m_ParentPopup.OnPurchaseSuccess(m_AlternateBundle!, wasAlternateBundle: true);
    }

    private void OnCancelPurchase() => m_ParentPopup.LogOpenedBundle();

    private void OnPurchaseFail()
    {
        BuyNowPopup.ShowFailureMessage(m_AlternateBundle!, null);
        m_ParentPopup.LogOpenedBundle();
    }
}
