namespace Zimbler.Level;

/// <summary>A theme's record of one kind of thing that levels can place by name.</summary>
public abstract class DetailDescriptorBase
{
    public const string m_EmptyGUID = "00000000-0000-0000-0000-000000000000";

    public string m_ObjectName = "";
    public string m_InternalIdentifier = "";

    /// <summary>The size of each of the record's pools.</summary>
    public int m_ObjectCount = 50;

    public SubDecorationData? m_SubDecorationData;
    public SnapRule? m_SnapRule;
    public bool m_CanAutoCull = true;
    public string[] m_CategoryTags = [];
    public ObjectPlacementType m_PlacementType;
    public bool m_Obsolete;

    public enum ObjectPlacementType
    {
        Undefined,
        Water,
        Ground,
        Sky,
    }

    /// <summary>The theme that has indexed this record.</summary>
    public ThemeAsset? Theme { get; set; }

    /// <summary>A GUID text. Setting a blank one makes a new one.</summary>
    public string Identifier
    {
        get => m_InternalIdentifier;
        set => m_InternalIdentifier = string.IsNullOrEmpty(value) || value == m_EmptyGUID ? Guid.NewGuid().ToString() : value;
    }

    /// <summary>Like <see cref="Identifier"/>, but never blank.</summary>
    public string IdentifierAllPlatforms
    {
        get
        {
            Identifier = m_InternalIdentifier;
            return m_InternalIdentifier;
        }

        set => Identifier = value;
    }

    public abstract void CreatePools(Transform? store);

    public override string ToString() => string.IsNullOrEmpty(m_ObjectName) ? "<UnKnown>" : m_ObjectName;

    protected AssetPool? CreatePool(SceneObject? template, Transform? store)
    {
        if (template == null || m_ObjectCount <= 0)
        {
            return null;
        }

        var pool = new AssetPool(template, m_ObjectCount, store, autoGrowMode: false);
        pool.UpdateInstanceCountImmediately();
        return pool;
    }

    /// <summary>Keeps a pool that is whole, and otherwise fills a new one below the track's store.</summary>
    protected AssetPool? PoolOnDemand(ref AssetPool? pool, SceneObject? template)
    {
        GeneratedTrackManager? track = GeneratedTrackManager.Instance;
        if (track != null && (pool == null || pool.ParentTransform == null || pool.HasLostAssets))
        {
            pool?.Destroy();
            pool = CreatePool(template, track.StoreTransform);
        }

        return pool;
    }
}
