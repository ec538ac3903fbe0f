namespace Zimbler.Lifecycle;

/// <summary>How many of one kind a run has collected, and which of the numbered ones: now, and at the last checkpoint.</summary>
public sealed class CollectableStore
{
    private int m_Value;
    private int m_BankedValue;
    private long m_BitStore;
    private long m_BankedBitStore;

    public delegate void UpdateCallback(int amount);

    public delegate long ResetCallback();

    /// <summary>After every change.</summary>
    public UpdateCallback? CallbackUpdate { get; set; }

    /// <summary>What a run starts with: the set of a persistent kind, or the count of another.</summary>
    public ResetCallback? CallbackReset { get; set; }

    /// <summary>Whether it matters which ones were taken.</summary>
    public bool Persistant { get; set; }

    public int GetCount() => m_Value;

    public int GetBankedCount() => m_BankedValue;

    /// <summary>Those of earlier runs included.</summary>
    public int GetPersistentCount() => Persistant ? BitOperations.PopCount((ulong)m_BitStore) : 0;

    /// <summary>Bit n stands for the one that is numbered n.</summary>
    public long GetRawValue() => m_BitStore;

    public void Collect(QzPickupModel? pickup)
    {
        int amount = pickup == null ? 0 : pickup.ModelType.GetCurrentUpgradeLevel().m_Value;
        m_Value += amount;
        if (pickup != null && amount == 0)
        {
            CollectableReference? placeholder = pickup.GetComponentInParent<CollectableReference>();
            m_BitStore |= placeholder == null ? 0 : 1L << placeholder.Index;
            m_Value++;
        }

        CallbackUpdate?.Invoke(amount);
    }

    public void Collect(int index)
    {
        m_BitStore |= 1L << index;
        m_Value++;
        CallbackUpdate?.Invoke(1);
    }

    public void Reset()
    {
        long start = CallbackReset?.Invoke() ?? 0;
        (m_BankedValue, m_BankedBitStore) = Persistant ? (0, start) : ((int)start, 0L);
        Restore();
    }

    public void Bank() => (m_BankedValue, m_BankedBitStore) = (m_Value, m_BitStore);

    public void Restore()
    {
        (m_Value, m_BitStore) = (m_BankedValue, m_BankedBitStore);
        CallbackUpdate?.Invoke(0);
    }
}
