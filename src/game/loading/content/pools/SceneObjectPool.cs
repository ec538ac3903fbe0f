namespace Zimbler.Loading;

/// <summary>Hands out copies of one template and takes them back. It grows when it runs out and never shrinks.</summary>
public abstract class SceneObjectPool<T> : Component
    where T : Component, SceneObjectPool<T>.IPoolable
{
    private readonly Stack<T> m_StoredObjects = [];
    private readonly HashSet<T> m_ActiveObjects = [];

    [Authored] private T m_Template = null!;
    [Authored] private int m_PoolCount = 10;

    /// <summary>Left out: the pool's own object.</summary>
    [Authored] private Transform? m_ParentForPooledObjects;

    public interface IPoolable
    {
        /// <summary>Called once on each new item.</summary>
        void OnInstantiate(SceneObjectPool<T> pool);
    }

    public int ActiveObjectCount => m_ActiveObjects.Count;

    public int TotalObjectCount => m_ActiveObjects.Count + m_StoredObjects.Count;

    protected T Template => m_Template;

    private Transform Store => m_ParentForPooledObjects != null ? m_ParentForPooledObjects : Transform;

    public T Pop()
    {
        if (m_StoredObjects.Count == 0)
        {
            GrowPool();
        }

        T item = m_StoredObjects.Pop();
        m_ActiveObjects.Add(item);
        item.SceneObject.SetActive(true);
        OnPop(item);
        return item;
    }

    /// <summary>False for an item that is not out.</summary>
    public bool ReturnToPool(T item)
    {
        if (!m_ActiveObjects.Remove(item))
        {
            return false;
        }

        OnReturnToPool(item);
        item.SceneObject.SetActive(false);
        item.Transform.SetParent(Store, keepWorldPose: false);
        m_StoredObjects.Push(item);
        return true;
    }

    /// <summary>Takes back everything that is out.</summary>
    public void Clear()
    {
        foreach (T item in m_ActiveObjects)
        {
            ReturnToPool(item);
        }
    }

    protected virtual void OnPop(T item)
    {
    }

    protected virtual void OnReturnToPool(T item)
    {
    }

    protected override void OnCreate()
    {
        while (TotalObjectCount < m_PoolCount)
        {
            GrowPool();
        }
    }

    private void GrowPool()
    {
        T item = m_Template.Copy(Store);
        item.OnInstantiate(this);
        item.SceneObject.SetActive(false);
        m_StoredObjects.EnsureCapacity(TotalObjectCount + 1);
        m_ActiveObjects.EnsureCapacity(m_StoredObjects.Capacity);
        m_StoredObjects.Push(item);
    }
}
