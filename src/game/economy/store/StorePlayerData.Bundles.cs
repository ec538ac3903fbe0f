/*
 * Manages the timed bundles: m_CurrentBundles lists the guids on offer and m_SeenBundles maps each
 * guid to its lasting record. AddCurrentBundle writes both, while removal and expiry touch only
 * the list, so counts and times outlive the offer. StoreBundleSelector decides what to add or
 * remove and calls in here; the changes mark the save file dirty.
 */
using static Zimbler.Economy.DynamicStoreItemCollection;

namespace Zimbler.Economy;

// A bundle gets its record when it first becomes current or is bought, and keeps it for good.
public sealed partial class StorePlayerData
{
    /// <summary>In the order in which they became current.</summary>
    public List<BundleData> CurrentTimedShopBundles
    {
        get
        {
            List<BundleData> records = [];
            for (int i = 0; i < m_CurrentBundles.Count; i++)
            {
                // A guid without a record is logged and left out, so the result can be shorter
                // than the saved list.
                if (m_SeenBundles.TryGetValue(m_CurrentBundles[i], out BundleData? record))
                {
                    records.Add(record);
                }
                else
                {
                    Logger.Error($"Bundle {m_CurrentBundles[i]} does not exist, but StorePlayerData thinks it is a current bundle");
                }
            }

            return records;
        }
    }

    public static DateTime BundleExpiryTime(DateTime start, int hours) => DateTimeHelpers.AddHours(start, hours);

    public DateTime LastTimeBundleStarted(eStoreFrontType type) => new(m_BannerBundlesLastChanged[(int)type]);

    /// <summary>
    /// The storefront type is the array index: Main 0, Event 1, LivesPopup 2.
    /// </summary>
    public void SetLastAutoBundleTime(eStoreFrontType type, DateTime time) => Set(ref m_BannerBundlesLastChanged[(int)type], time.Ticks);

    /// <summary>
    /// The first current record of this type with a saved lifetime decides, then the storefront's
    /// setting, then 0. With a record of 12 hours and a setting of 24 it is 12; without the record,
    /// 24.
    /// </summary>
    public int CurrentBundleLifeTimeInHours(eStoreFrontType type) =>
        CurrentTimedShopBundles.Find(record => record.StoreFront == type && record.LifeTimeInHours != -1)?.LifeTimeInHours
        ?? StoreDataManager.Instance.GetDynamicStorefront(type)?.LifeTimeInHours ?? 0;

    public BundleData? GetBundleData(DynamicStoreItem bundle) => m_SeenBundles.GetValueOrDefault(GuidOf(bundle));

    public bool IsCurrentBundle(DynamicStoreItem bundle) => m_CurrentBundles.Contains(GuidOf(bundle));

    public bool HasBundleEverBeenSeen(DynamicStoreItem bundle) => GetBundleData(bundle) != null;

    /// <summary>0 for one that was never shown.</summary>
    public long LastTimeInTicksBundleSeen(DynamicStoreItem bundle) => GetBundleData(bundle)?.m_TimeLastSeen ?? 0;

    public int NumberOfTimesBundlePurchased(DynamicStoreItem bundle) => GetBundleData(bundle)?.NumTimesPurchased ?? 0;

    public int NumberOfTimesBundleExpired(DynamicStoreItem bundle) => GetBundleData(bundle)?.NumTimesExpired ?? 0;

    /// <summary>
    /// Does not look for the guid in the list first, so adding a current bundle again would list it
    /// twice; StoreBundleSelector.AddBundle makes that check.
    /// </summary>
    public void AddCurrentBundle(DynamicStoreItem? bundle, eStoreFrontType type, DateTime start, int lifeTimeInHours)
    {
        if (bundle != null)
        {
            BundleData record = GetOrAddBundleData(bundle, type);
            record.Setup(start, type, lifeTimeInHours);
            record.TimeLastSeen = Time.UtcNow;
            m_CurrentBundles.Add(GuidOf(bundle));
        }

        IsDirty = true;
    }

    public void RemoveCurrentBundle(DynamicStoreItem bundle)
    {
        m_CurrentBundles.Remove(GuidOf(bundle));
        IsDirty = true;
    }

    /// <summary>Answers whether there were any.</summary>
    public bool RemoveExpiredBundles()
    {
        IsDirty = true;
        return m_CurrentBundles.RemoveAll(guid =>
        {
            BundleData? record = m_SeenBundles.GetValueOrDefault(guid);
            // True for a missing record as well, so a guid without history is dropped from the
            // list too.
            bool isOver = record is not { HasExpired: false };
            if (isOver)
            {
                record?.ExpireByTimeout();
            }

            return isOver;
        }) > 0;
    }

    /// <summary>Also of a bundle that was never current: beside a pack of coins any may be on offer.</summary>
    public void OnPurchase(DynamicStoreItem bundle)
    {
        GetOrAddBundleData(bundle, eStoreFrontType.Main).OnPurchase();
        IsDirty = true;
    }

    private static string GuidOf(StoreItem item) => item.IDField?.Guid ?? "";

    /// <summary>
    /// An existing record is kept with its counts, and type matters only for a new one.
    /// </summary>
    private BundleData GetOrAddBundleData(DynamicStoreItem bundle, eStoreFrontType type) =>
        m_SeenBundles[GuidOf(bundle)] = GetBundleData(bundle) ?? new BundleData(bundle, type);

    /// <summary>
    /// Both the storefront's next bundle time and the end of the lifetime must have come: with a
    /// daily change and 48 hours, the lifetime decides. A missing storefront compares as null and
    /// gives false.
    /// </summary>
    private bool IsNextBundleDue(eStoreFrontType type)
    {
        DateTime start = LastTimeBundleStarted(type);
        return Time.UtcNow >= StoreDataManager.Instance.GetDynamicStorefront(type)?.NextBundleTime(start)
            && Time.UtcNow >= BundleExpiryTime(start, CurrentBundleLifeTimeInHours(type));
    }
}
