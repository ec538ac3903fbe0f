namespace Desktop;

/// <summary>What the graphics card holds for the engine's assets. What was not drawn for a while is given back, and made again when it returns.</summary>
internal sealed class GpuCache<TAsset, TCopy>(Func<TAsset, TCopy> make) : IDisposable
    where TAsset : Asset
    where TCopy : class, IDisposable
{
    private const int SweepsSurvived = 1;

    /// <summary>For an asset with a file of its own, which is likely to return: the next level may be on the same planet.</summary>
    private const int SweepsSurvivedByFiles = 5;

    private readonly Dictionary<TAsset, Entry> m_Entries = new(256, ReferenceEqualityComparer.Instance);
    private int m_Sweeps;

    public int Count => m_Entries.Count;

    public TCopy this[TAsset asset]
    {
        get
        {
            if (!m_Entries.TryGetValue(asset, out Entry? entry))
            {
                m_Entries[asset] = entry = new Entry(make(asset));
            }

            entry.LastUse = m_Sweeps;
            return entry.Copy;
        }
    }

    public void Forget(TAsset asset)
    {
        if (m_Entries.Remove(asset, out Entry? entry))
        {
            entry.Copy.Dispose();
        }
    }

    /// <summary>Releases all that was not asked for since some sweeps.</summary>
    public void Sweep()
    {
        foreach (var (asset, entry) in m_Entries)
        {
            if (m_Sweeps - entry.LastUse >= (asset != null && asset.Path != "" ? SweepsSurvivedByFiles : SweepsSurvived))
            {
                // A destroyed asset equals null, and is still the key.
                m_Entries.Remove(asset!);
                entry.Copy.Dispose();
            }
        }

        m_Sweeps++;
    }

    public void Dispose()
    {
        foreach (Entry entry in m_Entries.Values)
        {
            entry.Copy.Dispose();
        }

        m_Entries.Clear();
    }

    private sealed class Entry(TCopy copy)
    {
        public readonly TCopy Copy = copy;
        public int LastUse;
    }
}
