using System.Diagnostics.CodeAnalysis;

namespace Zimbler.Loading;

/// <summary>Instances that are made ahead and lent out, so that play makes none. They are handed over switched off.</summary>
public sealed class AssetPool(IAssetFactory factory, string poolName, int targetCount, Transform? parent, bool autoGrowMode)
{
    private readonly Queue<AssetToken> m_FreeAssets = new(targetCount);
    private readonly List<AssetToken> m_AllAssets = new(targetCount);

    public AssetPool(SceneObject template, int targetCount, Transform? parent, bool autoGrowMode)
        : this(new DefaultAssetFactory(template), template.Name, targetCount, parent, autoGrowMode)
    {
    }

    public string PoolName => poolName;

    /// <summary>The parent of the free instances.</summary>
    public Transform? ParentTransform => parent;

    public int FreeInstances => m_FreeAssets.Count;

    public int UsedInstances => m_AllAssets.Count - m_FreeAssets.Count;

    /// <summary>Fills the pool.</summary>
    public void UpdateInstanceCountImmediately()
    {
        while (m_AllAssets.Count < targetCount)
        {
            CreateAsset();
        }
    }

    public AssetToken Take()
    {
        if (TryTake(out AssetToken? token))
        {
            return token;
        }

        int lost = m_AllAssets.Count(asset => asset.AssetSceneObject == null);
        throw new InvalidOperationException($"Asset Pool: {poolName} exhausted all {m_AllAssets.Count} instances. " + (lost == 0
            ? "Build larger pools or return some earlier."
            : $"{lost} Assets are being destroyed instead of being returned to the pool which is very bad!"));
    }

    public bool TryTake([NotNullWhen(true)] out AssetToken? token)
    {
        if (autoGrowMode && m_FreeAssets.Count == 0)
        {
            CreateAsset();
        }

        if (!m_FreeAssets.TryDequeue(out token))
        {
            return false;
        }

        token.AssetTransform.SetParent(null, keepWorldPose: true);
        token.OnTakenFromPool();
        return true;
    }

    /// <summary>Ignores what is destroyed, free already or another pool's.</summary>
    public void Return(AssetToken token)
    {
        if (token.AssetSceneObject != null && token.SourcePool == this && !m_FreeAssets.Contains(token))
        {
            token.OnReturnToPool();
            Store(token);
        }
    }

    public void Destroy()
    {
        m_AllAssets.ForEach(token => token.AssetSceneObject.Destroy());
        m_AllAssets.Clear();
        m_FreeAssets.Clear();
    }

    private void CreateAsset()
    {
        AssetToken token = factory.Create(this, m_AllAssets.Count);
        m_AllAssets.Add(token);
        Store(token);
    }

    private void Store(AssetToken token)
    {
        token.AssetSceneObject.SetActive(false);
        token.AssetTransform.SetParent(parent, keepWorldPose: true);
        m_FreeAssets.Enqueue(token);
    }
}
