namespace Zimbler.Loading;

/// <summary>Base of effect managers: one pool of fixed size for each template. The taker places an instance and switches it on.</summary>
public abstract class PoolManagerBase<T> : SceneSingleton<T>
    where T : PoolManagerBase<T>
{
    /// <summary>Left out: the pools are made when the current load is complete.</summary>
    [Authored] protected SceneObject?[]? m_PoolTemplate;
    [Authored] protected int m_PoolCount = 5;

    /// <summary>The parent of free instances; whatever else lies below it is destroyed. Left out: the manager's own object.</summary>
    [Authored] protected Transform? m_StoreTransform;
    [Authored] protected Transform? m_ActiveTransform;

    protected readonly List<AssetPool> m_AssetPools = [];

    /// <summary>What is out, by the id of its object.</summary>
    protected readonly Dictionary<int, ActivePooledObject> m_ActivePooledObjects = [];

    private readonly List<ActivePooledObject> m_RemoveList = [];

    /// <summary>From a pool that is picked by chance.</summary>
    public virtual AssetToken? TakeObject() => m_AssetPools.Count == 0 ? null : TakeObject(Chance.Range(0, m_AssetPools.Count));

    /// <summary>Nothing when that pool has no free instance.</summary>
    public virtual AssetToken? TakeObject(int poolIndex)
    {
        if (poolIndex < 0 || poolIndex >= m_AssetPools.Count || !m_AssetPools[poolIndex].TryTake(out AssetToken? token))
        {
            return null;
        }

        token.AssetTransform!.SetParent(m_ActiveTransform);
        m_ActivePooledObjects[token.AssetSceneObject!.Id] = new ActivePooledObject(token, m_AssetPools[poolIndex]);
        return token;
    }

    /// <summary>Returns it in the manager's next frame. False for an object that is not out, or queued already.</summary>
    public virtual bool ReturnObjectDelay(SceneObject? instance) =>
        instance is not null && m_ActivePooledObjects.TryGetValue(instance.Id, out ActivePooledObject active) && Queue(active);

    /// <summary>False for an object that is not out.</summary>
    public virtual bool ReturnObject(SceneObject? instance)
    {
        if (instance is null || !m_ActivePooledObjects.Remove(instance.Id, out ActivePooledObject active))
        {
            return false;
        }

        // Left in the queue, it would be snatched from whoever takes it next.
        m_RemoveList.Remove(active);
        active.m_AssetPool.Return(active.m_AssetToken);
        return true;
    }

    public virtual bool ReturnObject(AssetToken? token) => token != null && ReturnObject(token.AssetSceneObject);

    /// <summary>Queues everything that is out for return.</summary>
    public virtual void CLearAll()
    {
        foreach (KeyValuePair<int, ActivePooledObject> entry in m_ActivePooledObjects)
        {
            Queue(entry.Value);
        }
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        m_StoreTransform ??= Transform;
    }

    protected override void OnStart() => StartRoutine(CreatePoolsWhenReady());

    protected override void OnFrame() => CLearAllList();

    protected virtual void DestroyPools()
    {
        Generic.DestroyChildren(m_StoreTransform);
        m_AssetPools.Clear();
    }

    protected virtual void CreatePools() => CreatePools(m_PoolTemplate);

    protected virtual void CreatePools(SceneObject?[]? templates)
    {
        foreach (SceneObject? template in templates ?? [])
        {
            if (template != null)
            {
                var pool = new AssetPool(new DefaultAssetFactory(template, CreateCallback), template.Name, m_PoolCount, m_StoreTransform, autoGrowMode: false);
                pool.UpdateInstanceCountImmediately();
                m_AssetPools.Add(pool);
            }
        }

        m_ActivePooledObjects.EnsureCapacity(m_AssetPools.Count * m_PoolCount);
        m_RemoveList.EnsureCapacity(m_AssetPools.Count * m_PoolCount);
    }

    /// <summary>Prepares an instance that was just made.</summary>
    protected virtual void CreateCallback(AssetToken token)
    {
    }

    protected virtual void CLearAllList()
    {
        while (m_RemoveList is [.., ActivePooledObject last])
        {
            m_RemoveList.RemoveAt(m_RemoveList.Count - 1);
            ReturnObject(last.m_AssetToken);
        }
    }

    private IEnumerator<Wait> CreatePoolsWhenReady()
    {
        while (m_PoolTemplate == null && LoadingService.Instance is not { IsComplete: true })
        {
            yield return Wait.NextFrame;
        }

        DestroyPools();
        CreatePools();
    }

    private bool Queue(ActivePooledObject active)
    {
        bool isNew = !m_RemoveList.Contains(active);
        if (isNew)
        {
            m_RemoveList.Add(active);
        }

        return isNew;
    }

    protected readonly record struct ActivePooledObject(AssetToken m_AssetToken, AssetPool m_AssetPool);
}
