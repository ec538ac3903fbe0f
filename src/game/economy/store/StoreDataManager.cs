/*
 * Answers lookups over the payload in StoreDataManagerCache: items by ID, storefronts by index,
 * name or content, and bundles by collection. It also works out the value bands of the player
 * types and picks the pack that tops up a currency, which StoreItem uses for missing coins.
 * Besides the cache it keeps the bundle selector, which is made and loaded at first use.
 */
namespace Zimbler.Economy;

/// <summary>Everything that can be bought or won: the storefronts and the timed bundles.</summary>
public sealed class StoreDataManager : StaticDataManagerBase<StoreDataManager, StoreDataManagerCache>
{
    public const string CoinsStorefront = "Coins";
    public const string ContinuesStorefront = "Continues";
    public const string ReplicatorSpinsStorefront = "ReplicatorSpins";

    private StoreBundleSelector? m_BundleSelector;

    public StoreBundleSelector StoreBundleSelector
    {
        get
        {
            LoadCurrentBundles();
            return m_BundleSelector;
        }
    }

    public DynamicStoreItem? PromotedBundle => StoreBundleSelector.GetBundle(DynamicStoreItemCollection.eStoreFrontType.Main);

    public int NumberOfStorefronts => Cache.Storefronts.Length;

    public HashSet<DynamicStoreItem> AllDynamicStoreItems => [.. Cache.Bundles];

    public int FeaturedItemsRefreshDays => Cache.FeaturedItemsRefreshDays;

    public bool HideBundleOnPurchase => Cache.HideBundleOnPurchase;

    [System.Diagnostics.CodeAnalysis.MemberNotNull(nameof(m_BundleSelector))]
    public void LoadCurrentBundles()
    {
        if (m_BundleSelector == null)
        {
            // Kept in the field before LoadBundles runs, so a read of StoreBundleSelector from
            // inside the loading gets this selector instead of starting another.
            m_BundleSelector = new StoreBundleSelector();
            m_BundleSelector.LoadBundles();
        }
    }

    /// <summary>From the first storefront that has it, or else from the timed bundles.</summary>
    public StoreItem? GetStoreItem(StoreItemID? id) => id == null ? null : Cache.Items.FirstOrDefault(item => item.GetID == id);

    public DynamicStoreItem? FindDynamicStoreItem(StoreItemID? id) =>
        id == null ? null : Cache.Bundles.FirstOrDefault(bundle => bundle.GetID == id);

    public Storefront? GetStorefront(int index)
    {
        // A negative index or one past the end gives null here, not an exception.
        var storefront = Cache.Storefronts.ElementAtOrDefault(index);
        if (storefront == null)
        {
            Logger.Error("[StoreDataManager] StorefrontArray or index invalid");
        }
        return storefront;
    }

    public Storefront? GetStorefront(string name)
    {
        var storefront = Array.Find(Cache.Storefronts, storefront => storefront?.GetName == name);
        if (storefront == null)
        {
            Logger.Error($"[StoreDataManagerCache] Couldn't find Storefront with name {name}. Returning null.");
        }
        return storefront;
    }

    /// <summary>
    /// A miss is not logged, unlike in GetStorefront: StoreItem asks this for its analytics and
    /// reports an empty name then.
    /// </summary>
    public Storefront? StorefrontHolding(string itemName) => Array.Find(Cache.Storefronts, storefront => storefront?.GetStoreItem(itemName) != null);

    public DynamicStoreItemCollection? GetDynamicStorefront(DynamicStoreItemCollection.eStoreFrontType type) =>
        Cache.DynamicStorefronts.ElementAtOrDefault((int)type);

    /// <summary>Main for a bundle that no collection holds.</summary>
    public DynamicStoreItemCollection.eStoreFrontType GetDynamicStoreFrontType(DynamicStoreItem bundle)
    {
        // FindIndex gives -1 on a miss, which Math.Max turns into 0. The position in the array is
        // the enum's value, so both must keep the same order.
        var index = Array.FindIndex(
            Cache.DynamicStorefronts, collection => collection?.Items.Any(item => item.IDField?.Guid == bundle.IDField?.Guid) == true);
        return (DynamicStoreItemCollection.eStoreFrontType)Math.Max(index, 0);
    }

    public int PlayerTypeMaxValue(StorePlayerData.ePlayerType type) => Cache.PlayerSettingsForType(type).MaxValue;

    /// <summary>
    /// Each band starts one above the maximum of the band before: with an Average maximum of 1000,
    /// Maximum starts at 1001. An unknown type gives -1.
    /// </summary>
    public int PlayerTypeMinValue(StorePlayerData.ePlayerType type) => type switch
    {
        StorePlayerData.ePlayerType.Grind => 0,
        StorePlayerData.ePlayerType.Average => PlayerTypeMaxValue(StorePlayerData.ePlayerType.Grind) + 1,
        StorePlayerData.ePlayerType.Maximum => PlayerTypeMaxValue(StorePlayerData.ePlayerType.Average) + 1,
        _ => -1,
    };

    public int DailyPlayerValueDeduction(StorePlayerData.ePlayerType type) => Cache.PlayerSettingsForType(type).DailyPlayerValueDeduction;

    public StoreItem? GetCoinTopUp(int needed) => GetTopUp<CoinRewardItem>(needed, CoinsStorefront);

    /// <summary>The smallest pack that covers the need, or the largest when none does.</summary>
    public StoreItem? GetTopUp<T>(int needed, string storefrontName)
        where T : RewardItem
    {
        var packs = new List<StoreItem>();
        foreach (var item in GetStorefront(storefrontName)?.Items ?? [])
        {
            // A pack must hold a single reward, of type T. Others are logged and left out, so that
            // AmountOf can go by Rewards[0].
            if (item.Rewards is [T])
            {
                packs.Add(item);
            }
            else
            {
                Logger.Error($"Item {item.Name} does not reward/just reward expected currency");
            }
        }
        // With packs of 100, 500 and 1000, a need of 300 picks 500 and a need of 2000 picks 1000.
        // MinBy gives null when no pack is large enough, which leads on to MaxBy.
        var best = packs.Where(pack => AmountOf(pack) >= needed).MinBy(AmountOf) ?? packs.MaxBy(AmountOf);
        if (best == null)
        {
            Logger.Error($"No item found in storefront {storefrontName}");
        }
        return best;

        static int AmountOf(StoreItem pack) => pack.Rewards[0].GetRewardAmount;
    }
}
