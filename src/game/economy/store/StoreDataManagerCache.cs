/*
 * Holds the store's static data and the rules it is checked by. The attributes and CheckContent
 * state what valid data looks like, while the properties cope with less: a null array reads as
 * empty, and Bundles and Items pass over null entries. StoreDataManager builds its lookups on
 * these.
 */
namespace Zimbler.Economy;

/// <summary>The payload of <see cref="StoreDataManager"/>.</summary>
public sealed class StoreDataManagerCache : StaticDataCache
{
    [NotNull(Elements = true), MinSize(1), Validate] private Storefront[]? m_StorefrontArray = [];
    /// <summary>
    /// Has no defaults, so its maximum is 0 unless the data sets it; the Average band then starts
    /// at 1.
    /// </summary>
    private PlayerTypeSettings m_GrindPlayerSettings;
    private PlayerTypeSettings m_AveragePlayerSettings = new() { MaxValue = 1000, DailyPlayerValueDeduction = 100 };
    private PlayerTypeSettings m_MaximumPlayerSettings = new() { MaxValue = 5000, DailyPlayerValueDeduction = 500 };
    private bool m_HideBundleOnPurchase = true;
    [GteInt(1)] private int m_FeaturedItemsRefreshDays = 1;
    /// <summary>
    /// Read with eStoreFrontType as the index, so moving an entry changes which type it belongs to.
    /// </summary>
    [NotNull(Elements = true), MinSize(3), MaxSize(3)] private DynamicStoreItemCollection[]? m_DynamicStorefronts;

    public Storefront[] Storefronts => m_StorefrontArray ?? [];

    /// <summary>Indexed by <see cref="DynamicStoreItemCollection.eStoreFrontType"/>.</summary>
    public DynamicStoreItemCollection[] DynamicStorefronts => m_DynamicStorefronts ?? [];

    public bool HideBundleOnPurchase => m_HideBundleOnPurchase;

    public int FeaturedItemsRefreshDays => m_FeaturedItemsRefreshDays;

    public IEnumerable<DynamicStoreItem> Bundles => DynamicStorefronts.SelectMany(collection => collection?.Items ?? []);

    /// <summary>The items of the storefronts in order, then the timed bundles.</summary>
    public IEnumerable<StoreItem> Items => Storefronts.SelectMany(storefront => storefront?.Items ?? []).Concat(Bundles);

    /// <summary>
    /// Timed bundles alone do not count as content.
    /// </summary>
    public override bool HasContent => Storefronts.Length > 0;

    public PlayerTypeSettings PlayerSettingsForType(StorePlayerData.ePlayerType type) => type switch
    {
        StorePlayerData.ePlayerType.Grind => m_GrindPlayerSettings,
        StorePlayerData.ePlayerType.Average => m_AveragePlayerSettings,
        StorePlayerData.ePlayerType.Maximum => m_MaximumPlayerSettings,
        _ => new PlayerTypeSettings { MaxValue = -1, DailyPlayerValueDeduction = -1 },
    };

    /// <summary>
    /// Names have to be unique because the lookup by name stops at the first match, which would
    /// hide a second storefront of that name.
    /// </summary>
    protected override void CheckContent(ValidationResultBuilder result) =>
        result.LogDuplicates(Storefronts, front => front.GetName, front => $"Duplicate Storefront names found: {front}");

    /// <summary>The band of one player type.</summary>
    public struct PlayerTypeSettings
    {
        public int MaxValue;
        public int DailyPlayerValueDeduction;
    }
}
