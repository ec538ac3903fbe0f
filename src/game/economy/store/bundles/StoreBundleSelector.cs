using static Zimbler.Economy.DynamicStoreItemCollection;

namespace Zimbler.Economy;

/// <summary>Decides which timed bundle each place offers. There is no timer: every query first catches up with the clock.</summary>
public sealed class StoreBundleSelector
{
    // Only a view of the saved guids, made anew for every query: a refresh replaces the bundles, and a reload the guids.
    private List<DynamicStoreItem> m_Bundles = [];

    private static StorePlayerData History => MiscData.Instance.StorePlayerData;

    public void LoadBundles() => m_Bundles = [.. History.CurrentTimedShopBundles.Select(record => record.StoreItem).OfType<DynamicStoreItem>()];

    /// <summary>The current bundles of all places, oldest first.</summary>
    public List<DynamicStoreItem> GetBundles()
    {
        ExpireBundles();
        AutoBundles();
        LoadBundles();
        return m_Bundles;
    }

    public DynamicStoreItem? GetBundle(eStoreFrontType type) => GetBundles().Find(bundle => bundle.GetData()?.StoreFront == type);

    /// <summary>Reports an expiry and the bundle that follows it in two calls.</summary>
    public bool CheckForChange() => ExpireBundles() || AutoBundles();

    public bool ExpireBundles() => History.RemoveExpiredBundles();

    /// <summary>Gives each daily place its bundle, once a day and counted from midnight. Answers whether any has got one.</summary>
    public bool AutoBundles()
    {
        bool changed = false;
        DateTime now = Time.UtcNow;
        foreach (eStoreFrontType type in Enum.GetValues<eStoreFrontType>())
        {
            if (StoreDataManager.Instance.GetDynamicStorefront(type) is not { AutoNewBundle: eAutoChangeBundles.EveryDay } collection
                || now <= collection.NextBundleTime(History.LastTimeBundleStarted(type)))
            {
                continue;
            }

            if (FetchBundle(type, collection) is { } next)
            {
                AddBundle(next, type, DateTimeHelpers.NormalizedDateTime(now), collection.LifeTimeInHours);
                changed = true;
            }

            History.SetLastAutoBundleTime(type, now);
        }

        return changed;
    }

    public DynamicStoreItem? FetchBundle(eStoreFrontType type) => FetchBundle(type, StoreDataManager.Instance.GetDynamicStorefront(type));

    /// <summary>Of the available bundles the first that was never shown, or else the one shown longest ago.</summary>
    public DynamicStoreItem? FetchBundle(eStoreFrontType type, DynamicStoreItemCollection? collection) =>
        collection?.Items.Where(bundle => bundle.IsAvailable).MinBy(History.LastTimeInTicksBundleSeen);

    /// <summary>Does nothing for a bundle that is current already.</summary>
    public void AddBundle(DynamicStoreItem bundle, eStoreFrontType type, DateTime start, int lifeTimeInHours)
    {
        if (!History.IsCurrentBundle(bundle))
        {
            History.AddCurrentBundle(bundle, type, start, lifeTimeInHours);
        }
    }

    public void RemoveBundle(DynamicStoreItem bundle) => History.RemoveCurrentBundle(bundle);

    public void BoughtBundle(DynamicStoreItem bundle)
    {
        if (!History.IsCurrentBundle(bundle) || bundle.GetData() is not { } record)
        {
            return;
        }

        switch (StoreDataManager.Instance.GetDynamicStorefront(record.StoreFront)?.PurchaseBehaviour)
        {
            case ePurchaseBehaviour.NextBundleTimeResets when FetchBundle(record.StoreFront) is { } next:
                AddBundle(next, record.StoreFront, record.TimeLastStarted, record.LifeTimeInHours);
                RemoveBundle(bundle);
                break;
            case ePurchaseBehaviour.NoBundleTillExpiry:
                RemoveBundle(bundle);
                break;
        }
    }
}
