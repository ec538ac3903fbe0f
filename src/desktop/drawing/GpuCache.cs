namespace Desktop;

/// <summary>What the graphics card holds for the engine's assets. What was not drawn for a while is given back, unless it has a file of its own.</summary>
internal sealed class GpuCache<TAsset, TCopy>(Func<TAsset, TCopy> make) : IDisposable
    where TAsset : Asset
    where TCopy : class, IDisposable
{
    private Dictionary<TAsset, TCopy> m_Used = new(256, ReferenceEqualityComparer.Instance);
    private Dictionary<TAsset, TCopy> m_Idle = new(256, ReferenceEqualityComparer.Instance);

    public int Count => m_Used.Count + m_Idle.Count;

    public TCopy this[TAsset asset]
    {
        get
        {
            if (!m_Used.TryGetValue(asset, out var copy))
            {
                m_Used[asset] = copy = m_Idle.Remove(asset, out var idle) ? idle : make(asset);
            }

            return copy;
        }
    }

    public void Forget(TAsset asset)
    {
        if (m_Used.Remove(asset, out var copy) || m_Idle.Remove(asset, out copy))
        {
            copy.Dispose();
        }
    }

    /// <summary>Releases all that was not asked for since the sweep before.</summary>
    public void Sweep()
    {
        foreach (var (asset, copy) in m_Idle)
        {
            if (asset != null && asset.Path != "")
            {
                m_Used[asset] = copy;
            }
            else
            {
                copy.Dispose();
            }
        }

        m_Idle.Clear();
        (m_Used, m_Idle) = (m_Idle, m_Used);
    }

    public void Dispose()
    {
        foreach (var copy in m_Used.Values.Concat(m_Idle.Values))
        {
            copy.Dispose();
        }

        m_Used.Clear();
        m_Idle.Clear();
    }
}
