/*
 * Holds the saved shop state and the link to the save file it belongs to. Changes go through Set
 * or assign IsDirty, which flags that file for saving. Featured items live in three slots, reached
 * through FeaturedSlot, which logs a bad index and gives null, so that callers then do nothing.
 * BringTimesBack pulls saved times out of the future.
 */
namespace Zimbler.Economy;

/// <summary>The player's shop state: current and past bundles, and the featured items.</summary>
[Version(0, 0, 10)]
public sealed partial class StorePlayerData
{
    [Saved, Version(0, 0, 1), Deprecated(0, 0, 3)] private readonly List<BundleData> m_CurrentTimedShopBundles = [];
    [Saved, Version(0, 0, 6)] internal readonly ePlayerType m_PlayerType = ePlayerType.Average;
    /// <summary>
    /// One tick count per eStoreFrontType, indexed by its number; a fourth type would need a longer
    /// array here.
    /// </summary>
    [Saved, Version(0, 0, 2)] private readonly long[] m_BannerBundlesLastChanged = new long[3];
    [Saved, Version(0, 0, 3), Deprecated(0, 0, 4)] internal readonly string m_CurrentShopBundlesJson = "";
    [Saved, Version(0, 0, 2), Deprecated(0, 0, 3)] private readonly OrderedDictionary<string, long> m_AllBundlesLastSeenTimes = [];
    [Saved, Version(0, 0, 3)] private readonly OrderedDictionary<string, BundleData> m_SeenBundles = [];
    [Saved, Version(0, 0, 5)] private readonly SerializableStringList m_CurrentBundles = new();
    [Saved, Version(0, 0, 7)] private readonly long[] m_TimeLastPurchasedFeatured = new long[3];
    [Saved, Version(0, 0, 8)] private bool m_NewOffers;
    [Saved, Version(0, 0, 10)] private readonly ShopFeaturedItem.SaveData[] m_FeaturedItems = [new(), new(), new()];
    [Saved, Version(0, 0, 10)] private int m_TimesFeaturedItemsChanged = -1;

    /// <summary>
    /// Null until SetSaveFile is called. Until then IsDirty reads false and setting it has no
    /// effect, so changes made earlier are not flagged.
    /// </summary>
    private SaveData.File? m_SaveFile;

    /// <summary>How much a player spends, lowest first.</summary>
    [Flags]
    public enum ePlayerType
    {
        Grind = 1,
        Average = 2,
        Maximum = 4,
    }

    /// <summary>
    /// Worked out anew at each read. The limits are inclusive and tested from the lowest: with
    /// limits of 5 and 20, a value of 5 is Grind, 6 is Average and 21 is Maximum.
    /// </summary>
    public ePlayerType PlayerType => MiscData.Instance.PlayerRunningMetaValue switch
    {
        var value when value <= StoreDataManager.Instance.PlayerTypeMaxValue(ePlayerType.Grind) => ePlayerType.Grind,
        var value when value <= StoreDataManager.Instance.PlayerTypeMaxValue(ePlayerType.Average) => ePlayerType.Average,
        _ => ePlayerType.Maximum,
    };

    /// <summary>That of the file it lies in.</summary>
    public bool IsDirty
    {
        get => m_SaveFile is { IsDirty: true };
        set => m_SaveFile?.IsDirty = value;
    }

    /// <summary>Also true, whatever was set, while the shop's next bundle is waiting to be picked.</summary>
    public bool HasUnseenOffers
    {
        get => m_NewOffers || IsNextBundleDue(DynamicStoreItemCollection.eStoreFrontType.Main);
        set => Set(ref m_NewOffers, value);
    }

    public int TimesFeaturedItemsChanged
    {
        get => m_TimesFeaturedItemsChanged;
        set => Set(ref m_TimesFeaturedItemsChanged, value);
    }

    /// <summary>Names the file that a change makes dirty.</summary>
    public void SetSaveFile(SaveData.File file) => m_SaveFile = file;

    public StoreItem? GetCurrentFeaturedItem(int index) => FeaturedSlot(index)?.CurrentItem;

    /// <summary>
    /// A null item is stored as well and empties the slot's choice.
    /// </summary>
    public void SetCurrentFeaturedItem(int index, StoreItem? item)
    {
        if (FeaturedSlot(index) is { } slot)
        {
            slot.CurrentItem = item;
            IsDirty = true;
        }
    }

    public bool HasPurchasedFeaturedItemToday(int index) => FeaturedSlot(index) is { HasBeenPurchasedToday: true };

    /// <summary>Call it in the success step of the purchase, so that it is saved with it.</summary>
    public void PurchaseFeaturedItem(int index)
    {
        if (FeaturedSlot(index, "Purchased a featured item where slot index is out of range") is { } slot)
        {
            // The time is normalized before it is stored, as for the start of a daily bundle.
            slot.TimeLastPurchasedFeatured = DateTimeHelpers.NormalizedDateTime(Time.UtcNow);
            IsDirty = true;
        }
    }

    /// <summary>As <see cref="GameProgress.BringTimesBack"/> does for the ship.</summary>
    public void BringTimesBack(long now)
    {
        // A time ahead of now would hold back the next bundle or lengthen the current one. With
        // now at 100, a saved 150 becomes 100 and 80 stays.
        foreach (ShopFeaturedItem.SaveData slot in m_FeaturedItems)
        {
            BringBack(ref slot.m_TimeLastPurchasedFeatured, now);
        }

        // Iterates by reference over the span, so that BringBack writes into the array and not
        // into a copy.
        foreach (ref long changed in m_BannerBundlesLastChanged.AsSpan())
        {
            BringBack(ref changed, now);
        }

        // Covers the current bundles too, since their records lie in the same dictionary.
        foreach (BundleData record in m_SeenBundles.Values)
        {
            BringBack(ref record.m_TimeFirstShown, now);
            BringBack(ref record.m_TimeLastSeen, now);
        }
    }

    private ShopFeaturedItem.SaveData? FeaturedSlot(int index, string complaint = "Featured item slot index is out of range")
    {
        // A negative index gives null just as one past the end does.
        ShopFeaturedItem.SaveData? slot = m_FeaturedItems.ElementAtOrDefault(index);
        if (slot == null)
        {
            Logger.Error(complaint);
        }

        return slot;
    }

    private void BringBack(ref long time, long now)
    {
        if (time > now)
        {
            Set(ref time, now);
        }
    }

    /// <summary>
    /// Takes a reference so that it serves fields and array elements alike. It marks the file dirty
    /// even if the value is the same.
    /// </summary>
    private void Set<T>(ref T field, T value)
    {
        field = value;
        IsDirty = true;
    }
}
