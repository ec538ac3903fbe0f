using System.Diagnostics.CodeAnalysis;

namespace Zimbler.Loading;

/// <summary>
/// Instances that are made ahead and lent out, so that play makes none. A new pool is empty until it is filled.
/// Instances are handed over switched off and without a parent.
/// </summary>
public sealed partial class AssetPool : IAssetTokenHandler
{
    private Queue<AssetToken> m_FreeAssets;
    private List<AssetToken> m_AllAssets;
    private HashSet<AssetToken> m_TakenAssets;

    public AssetPool(EngineObject referenceObject, int targetCount, Transform? parent, bool autoGrowMode)
        : this(new DefaultAssetFactory(referenceObject), referenceObject.Name, targetCount, parent, autoGrowMode)
    {
    }

    public AssetPool(IAssetFactory factory, string poolName, int targetCount, Transform? parent, bool autoGrowMode) =>
        Init(factory, poolName, targetCount, parent, autoGrowMode);

    public string PoolName { get; private set; }

    public IAssetFactory AssetFactory { get; private set; }

    /// <summary>The parent of the free instances.</summary>
    public Transform? ParentTransform { get; private set; }

    /// <summary>Whether a take from an empty pool makes a new instance.</summary>
    public bool AutoGrowMode { get; set; }

    /// <summary>The most instances that were in use at once.</summary>
    public int HighWatermark { get; private set; }

    public int ActualInstances => m_AllAssets.Count;

    public int FreeInstances => m_FreeAssets.Count;

    public int UsedInstances => ActualInstances - FreeInstances;

    public void ResetHighWatermark() => HighWatermark = 0;

    /// <summary>Throws when nothing is free and the pool may not grow.</summary>
    public AssetToken Take() => TryTake(out AssetToken? token) ? token : throw Exhausted();

    public bool TryTake([NotNullWhen(true)] out AssetToken? token)
    {
        if (AutoGrowMode && FreeInstances == 0)
        {
            CreateAsset();
            TargetInstanceCount = ActualInstances;
        }

        if (!m_FreeAssets.TryDequeue(out token))
        {
            return false;
        }

        m_TakenAssets.Add(token);
        if (DebugLostAssets)
        {
            CheckForLostAssets();
            token.DebugTakenStackTrace = DescribeTaker();
        }

        token.AssetTransform?.SetParent(null);
        token.OnTakenFromPool();
        HighWatermark = Math.Max(HighWatermark, UsedInstances);
        return true;
    }

    /// <summary>Ignores what is destroyed, free already or another pool's.</summary>
    public void Return(AssetToken token)
    {
        if (token.Asset == null || !m_TakenAssets.Remove(token))
        {
            return;
        }

        if (DebugLostAssets)
        {
            CheckForLostAssets();
        }

        token.OnReturnToPool();
        Store(token);
    }

    /// <summary>Destroys every instance, those in use too.</summary>
    public void Destroy()
    {
        m_AllAssets.ForEach(token => token.Destroy());
        m_AllAssets.Clear();
        m_FreeAssets.Clear();
        m_TakenAssets.Clear();
        m_AllAssetsCreateTime.Clear();
        TotalAssetCreateTime = 0f;
    }

    [MemberNotNull(nameof(AssetFactory), nameof(PoolName), nameof(m_FreeAssets), nameof(m_AllAssets), nameof(m_TakenAssets), nameof(m_AllAssetsCreateTime))]
    private void Init(IAssetFactory factory, string poolName, int targetCount, Transform? parent, bool autoGrowMode)
    {
        AssetFactory = factory;
        PoolName = poolName;
        TargetInstanceCount = targetCount;
        ParentTransform = parent;
        AutoGrowMode = autoGrowMode;
        m_FreeAssets = new(TargetInstanceCount);
        m_AllAssets = new(TargetInstanceCount);
        m_TakenAssets = new(TargetInstanceCount);
        m_AllAssetsCreateTime = new(TargetInstanceCount);
    }

    private void Store(AssetToken token)
    {
        token.AssetSceneObject?.SetActive(false);
        token.AssetTransform?.SetParent(ParentTransform);
        m_FreeAssets.Enqueue(token);
    }
}
