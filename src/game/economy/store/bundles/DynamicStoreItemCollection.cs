/*
 * Lists the bundles one storefront can offer, with the rules for changing them, which
 * StoreBundleSelector applies.
 */
namespace Zimbler.Economy;

/// <summary>The timed bundles of one place, in order of preference.</summary>
public sealed class DynamicStoreItemCollection
{
    private eAutoChangeBundles m_NewBundle;
    [GteInt(1)] private int m_BundleLifeTimeHours = 24;
    private ePurchaseBehaviour m_PurchaseBehaviour;
    [NotNull(Elements = true), Validate] private DynamicStoreItem[]? m_Items;

    /// <summary>
    /// The numbers index saved arrays in StorePlayerData, so keep the order.
    /// </summary>
    public enum eStoreFrontType
    {
        Main,
        Event,
        LivesPopup,
    }

    public enum eAutoChangeBundles
    {
        EveryDay,
        Never,
    }

    public enum ePurchaseBehaviour
    {
        /// <summary>
        /// A purchase leaves the bundle on offer.
        /// </summary>
        SameBundleTillExpiry,
        /// <summary>
        /// The next available bundle takes over the start and lifetime of the bought one; if there
        /// is none, the bought one stays.
        /// </summary>
        NextBundleTimeResets,
        NoBundleTillExpiry,
    }

    public eAutoChangeBundles AutoNewBundle => m_NewBundle;

    public int LifeTimeInHours => m_BundleLifeTimeHours;

    public ePurchaseBehaviour PurchaseBehaviour => m_PurchaseBehaviour;

    public int Count => m_Items?.Length ?? 0;

    public IEnumerable<DynamicStoreItem> Items => (m_Items ?? []).OfType<DynamicStoreItem>();

    public DynamicStoreItem this[int index] => (m_Items ?? [])[index];

    public DynamicStoreItem? Find(StoreItemID id) => Items.FirstOrDefault(bundle => bundle.GetID == id);

    /// <summary>
    /// MaxValue keeps a storefront without daily change from ever being due.
    /// </summary>
    public DateTime NextBundleTime(DateTime start) =>
        m_NewBundle == eAutoChangeBundles.EveryDay ? DateTimeHelpers.AddDaysNormalized(start, 1) : DateTime.MaxValue;
}
