/*
 * Keeps one slot's state as plain values, a tick count and an item's GUID, and turns them into a
 * date, an id or a store item whenever they are read.
 */
namespace Zimbler.Economy;

public partial class ShopFeaturedItem
{
    /// <summary>What a slot sells, and the midnight (UTC ticks) of the day it was last bought.</summary>
    [Version(0, 0, 1)]
    public sealed class SaveData
    {
        [Saved, Version(0, 0, 1)] public long m_TimeLastPurchasedFeatured;
        [Saved, Version(0, 0, 1)] public string m_CurrentStoreItemGUID = "";

        public DateTime TimeLastPurchasedFeatured { get => new(m_TimeLastPurchasedFeatured); set => m_TimeLastPurchasedFeatured = value.Ticks; }

        /// <summary>
        /// The slot frees once TicksPerPeriod ticks have passed since the stamp; the default of 0
        /// lies some two thousand years back.
        /// </summary>
        public bool HasBeenPurchasedToday => Time.UtcNow.Ticks - m_TimeLastPurchasedFeatured < DateTimeHelpers.TicksPerPeriod;

        public StoreItemID? StoreItemID =>
            StoreItemIDTable.Exists(m_CurrentStoreItemGUID) ? StoreItemIDTable.StoreItemID(m_CurrentStoreItemGUID) : null;

        public StoreItem? CurrentItem
        {
            get => StoreDataManager.Instance.GetStoreItem(StoreItemID);
            set => m_CurrentStoreItemGUID = value?.IDField?.Guid ?? "";
        }
    }
}
