namespace Zimbler.Data;

// What needs the static data of the store and the replicators.
public sealed partial class MiscData
{
    /// <summary>The value by which the shop chooses its offers, after the deductions of the days that have passed.</summary>
    public int PlayerRunningMetaValue
    {
        get
        {
            CalculateRunningMetaValue();
            Logger.Info($"Meta Value = {m_PlayerRunningMetaValue}");
            return m_PlayerRunningMetaValue;
        }
    }

    /// <summary>One day's deduction, by the band that the value is in. A value above the top band never falls.</summary>
    public static int SubtractDailyAmount(int value)
    {
        foreach (StorePlayerData.ePlayerType band in Enum.GetValues<StorePlayerData.ePlayerType>())
        {
            if (value <= StoreDataManager.Instance.PlayerTypeMaxValue(band))
            {
                return Math.Max(0, value - StoreDataManager.Instance.DailyPlayerValueDeduction(band));
            }
        }

        return value;
    }

    public void CalculateRunningMetaValue()
    {
        DateTime now = Time.UtcNow;
        int days = m_LastTimeDeductedRunningValue > 0 ? (now.Date - new DateTime(m_LastTimeDeductedRunningValue).Date).Days : 0;
        for (; days > 0 && m_PlayerRunningMetaValue != 0; days--)
        {
            m_PlayerRunningMetaValue = SubtractDailyAmount(m_PlayerRunningMetaValue);
        }

        Set(ref m_LastTimeDeductedRunningValue, now.Ticks);
    }

    public void UpdateLastReplicatorBuckets()
    {
        foreach (var replicator in GenericDataManager.Instance.ReplicatorsData)
        {
            switch (replicator.Type)
            {
                case ReplicatorRoom.eReplicatorColour.Silver:
                    m_LastSilverReplicatorBucket = replicator.ItemBucketToUse;
                    break;
                case ReplicatorRoom.eReplicatorColour.Gold:
                    m_LastGoldReplicatorBucket = replicator.ItemBucketToUse;
                    break;
                case ReplicatorRoom.eReplicatorColour.Prism:
                    m_LastPrismReplicatorBucket = replicator.ItemBucketToUse;
                    break;
            }
        }

        IsDirty = true;
    }

    protected override void PostLoad() => SaveWaits.UntilStaticDataRefresh(() => StoreDataManager.Instance.LoadCurrentBundles());
}
