namespace Zimbler.Level;

/// <summary>A kind of pickup. It appears only at the times of day that are switched on.</summary>
public sealed class CollectableDetails : ObjectDetails
{
    /// <summary>Once collected, it is gone for later runs too.</summary>
    public bool m_Persistent;

    public int m_BitOffset;

    /// <summary>Shown in the pickup's place at the wrong time of day.</summary>
    public SceneObject? m_CollectedTemplate;

    public bool m_Day;
    public bool m_Night;
    public int m_StarTeir;

    /// <summary>Only bosses drop it; placeholders never make it.</summary>
    public bool m_Boss;

    public float m_RowOffset = 2;

    private AssetPool? m_CollectedAssetPool;

    public bool IsPersistent => m_Persistent;

    public float RowHeightOffset { get => m_RowOffset; set => m_RowOffset = value; }

    public AssetPool? GetCollectedPool() => PoolOnDemand(ref m_CollectedAssetPool, m_CollectedTemplate);

    public override void CreatePools(Transform? store)
    {
        base.CreatePools(store);
        m_CollectedAssetPool = CreatePool(m_CollectedTemplate, store);
    }
}
