/*
 * Keeps what is remembered of one timed bundle across its appearances: where and when it was last
 * offered, for how long, and how often it expired or was bought. The guid ties the record to its
 * bundle, which is looked up afresh at each access. Nothing here marks the save file dirty, so
 * whoever changes a record must do that, as the methods of StorePlayerData do.
 */
namespace Zimbler.Economy;

public sealed partial class StorePlayerData
{
    /// <summary>The history of one timed bundle. Times are UTC ticks.</summary>
    [Version(0, 0, 4)]
    public sealed class BundleData
    {
        [Saved, Version(0, 0, 1)] public string m_StoreItemGUID = "";
        [Saved, Version(0, 0, 3)] public DynamicStoreItemCollection.eStoreFrontType m_StoreFront;
        [Saved, Version(0, 0, 1)] public long m_TimeFirstShown;
        [Saved, Version(0, 0, 2)] public long m_TimeLastSeen;
        [Saved, Version(0, 0, 2)] public int m_NumTimesExpired;
        [Saved, Version(0, 0, 2)] public int m_NumTimesPurchased;
        [Saved, Version(0, 0, 4)] public int m_LifeTimeInHours = -1;

        public BundleData()
        {
        }

        /// <summary>
        /// Times and counts stay 0 until Setup or a purchase, so a record alone does not mean that
        /// the bundle was shown.
        /// </summary>
        public BundleData(DynamicStoreItem bundle, DynamicStoreItemCollection.eStoreFrontType type) =>
            (m_StoreItemGUID, m_StoreFront) = (GuidOf(bundle), type);

        /// <summary>
        /// A guid that the table no longer knows gives null.
        /// </summary>
        public StoreItemID? StoreItemID => StoreItemIDTable.Exists(m_StoreItemGUID) ? StoreItemIDTable.StoreItemID(m_StoreItemGUID) : null;

        public DynamicStoreItem? StoreItem => StoreDataManager.Instance.FindDynamicStoreItem(StoreItemID);

        public DynamicStoreItemCollection.eStoreFrontType StoreFront => m_StoreFront;

        public DateTime TimeLastStarted => new(m_TimeFirstShown);

        public DateTime TimeLastSeen { get => new(m_TimeLastSeen); set => m_TimeLastSeen = value.Ticks; }

        /// <summary>-1 in a record from before lifetimes were saved.</summary>
        public int LifeTimeInHours { get => m_LifeTimeInHours; set => m_LifeTimeInHours = value; }

        public int NumTimesExpired => m_NumTimesExpired;

        public int NumTimesPurchased => m_NumTimesPurchased;

        /// <summary>
        /// The unsaved lifetime of -1 counts as 0 hours, so such a record is over from its start
        /// on.
        /// </summary>
        public DateTime ExpiryTime => BundleExpiryTime(TimeLastStarted, Math.Max(0, m_LifeTimeInHours));

        public bool HasExpired => Time.UtcNow >= ExpiryTime;

        /// <summary>
        /// Starts a new appearance; both counters carry on from earlier ones.
        /// </summary>
        public void Setup(DateTime start, DynamicStoreItemCollection.eStoreFrontType type, int lifeTimeInHours) =>
            (m_TimeFirstShown, m_StoreFront, m_LifeTimeInHours) = (start.Ticks, type, lifeTimeInHours);

        public void OnPurchase() => m_NumTimesPurchased++;

        public void ExpireByTimeout() => m_NumTimesExpired++;
    }
}
