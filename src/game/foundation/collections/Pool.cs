/*
 * Keeps idle objects on a stack that the constructor fills from the factory. Instance pops one, or
 * creates one when the stack is empty, and ReturnToPool on the object brings it back through
 * Return. Owner tells an object which pool it belongs to, and Pooled whether it is handed out.
 */
namespace Zimbler.Foundation;

/// <summary>A fixed number of reusable objects. When they run out it makes more, and drops those when they come back.</summary>
public sealed class Pool<T> where T : Pool<T>.Poolable
{
    private readonly int m_Capacity;
    private readonly Stack<T> m_Elements;
    private readonly Func<T?>? m_Initialize;
    private readonly bool m_WarnOnExhaustion = true;

    public Pool(int capacity, Func<T?>? factory)
    {
        // A negative capacity would make the Stack constructor throw. With 0 nothing is kept, and
        // each Instance calls the factory.
        m_Capacity = Math.Max(capacity, 0);
        m_Elements = new Stack<T>(m_Capacity);
        m_Initialize = factory;
        if (factory == null)
        {
            Logger.Error("Pool: Element initialization routine is null, not able to populate pool.");
            return;
        }

        for (int i = 0; i < m_Capacity; i++)
        {
            // A null from the factory is logged and skipped, so the pool may start with fewer
            // objects than its capacity.
            if (Create("Pool: Create null instance when populating pool.") is { } element)
            {
                m_Elements.Push(element);
            }
        }
    }

    /// <summary>Takes an object out of the pool. Nothing only when the factory makes nothing.</summary>
    public T Instance
    {
        get
        {
            if (!m_Elements.TryPop(out T? element))
            {
                Warn("Pool: Pool exausted, allocating new instance.");
                element = Create("Pool: Create null instance.");
            }

            if (element == null)
            {
                Logger.Error("Pool: Retrived null element from pool, this is not expected behaviour.");
                return null!;
            }

            element.Pooled = false;
            return element;
        }
    }

    /// <summary>
    /// The test against a double return is in ReturnToPool, as is the call of OnReturnedToPool, so
    /// objects should come back that way.
    /// </summary>
    public void Return(T? element)
    {
        if (element == null)
        {
            Logger.Error("Pool: Cannot return null instance to pool.");
            return;
        }

        // Set before the capacity test, so that a dropped object also counts as returned and a
        // second return is refused.
        element.Pooled = true;
        // With capacity 2 and three objects out, the first two to return are kept and the third is
        // dropped.
        if (m_Elements.Count < m_Capacity)
        {
            m_Elements.Push(element);
        }
        else
        {
            Warn("Pool: At maximum capacity, instance not added to pool.");
        }
    }

    private T? Create(string errorForNothing)
    {
        T? element = m_Initialize?.Invoke();
        if (element == null)
        {
            Logger.Error(errorForNothing);
            return null;
        }

        // Objects made on demand get their owner here too; without it ReturnToPool would not reach
        // Return.
        element.Owner = this;
        return element;
    }

    private void Warn(string message)
    {
        if (m_WarnOnExhaustion)
        {
            Logger.Warning(message);
        }
    }

    /// <summary>Base of pooled objects. Disposing one returns it.</summary>
    public abstract class Poolable : IDisposable
    {
        internal Pool<T>? Owner { get; set; }

        /// <summary>
        /// Starts as true, so ReturnToPool refuses an object that Instance has not handed out yet.
        /// </summary>
        internal bool Pooled { get; set; } = true;

        public void ReturnToPool()
        {
            if (Pooled)
            {
                Logger.Warning("Poolable: Trying to return object to pool that is already in the pool, skipping operation.");
                return;
            }

            Owner?.Return((T)this);
            OnReturnedToPool();
        }

        public virtual void Dispose() => ReturnToPool();

        /// <summary>
        /// Runs after Return, for kept and dropped objects alike, but not when ReturnToPool
        /// refuses.
        /// </summary>
        protected virtual void OnReturnedToPool()
        {
        }
    }
}
