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
    }
}
