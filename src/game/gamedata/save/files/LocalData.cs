/*
 * Keeps the two volumes and a cache of JSON texts by collection name, behind static members that
 * work on the shared Instance. The volumes change through Set, while the cache is changed in place
 * and flagged by hand. Once the instance exists, quitting the application calls SaveBeforeQuit.
 */
namespace Zimbler.Data;

/// <summary>What belongs to this device only: the volumes and the cached static data. It never goes to the backend.</summary>
[Version(0, 0, 2)]
public sealed class LocalData : File<LocalData>
{
    [Saved, Version(0, 0, 2)] private readonly OrderedDictionary<string, StaticDataString> m_LocalStaticData = [];
    [Saved, Version(0, 0, 1)] private float m_VolumeMusic = 1;
    [Saved, Version(0, 0, 1)] private float m_VolumeAmbient = 1;

    public LocalData()
        : base("loc01") => Providers.Add(SaveKeys.LocalCopy(SaveKeys.Progress));

    public static float VolumeMusic
    {
        get => Instance.m_VolumeMusic;
        set => Instance.Set(ref Instance.m_VolumeMusic, value);
    }

    public static float VolumeAmbient
    {
        get => Instance.m_VolumeAmbient;
        set => Instance.Set(ref Instance.m_VolumeAmbient, value);
    }

    /// <summary>The cached JSON of a collection; empty when there is none.</summary>
    public static string GetLocalStaticData(string collection)
    {
        // An unknown collection gets an empty entry here, so the indexer below cannot throw; this
        // lookup does not set IsDirty.
        Instance.m_LocalStaticData.TryAdd(collection, new StaticDataString());
        return Instance.m_LocalStaticData[collection].String;
    }

    public static void SetLocalStaticData(string collection, string json)
    {
        Instance.m_LocalStaticData[collection] = new StaticDataString(json);
        Instance.IsDirty = true;
    }

    public override void Reset()
    {
        base.Reset();
        ResetUserStaticData();
    }

    public void ResetUserStaticData()
    {
        // Swaps each value by index, so keys and order stay. With two cached collections the count
        // remains 2, and both then read as empty texts.
        for (int i = 0; i < m_LocalStaticData.Count; i++)
        {
            m_LocalStaticData.SetAt(i, new StaticDataString());
        }
    }

    protected override void OnInstanceCreated() => Application.Quitting += SaveBeforeQuit;

    /// <summary>A saved map cannot hold texts directly.</summary>
    [Version(0, 0, 1)]
    public sealed class StaticDataString(string text)
    {
        [Saved, Version(0, 0, 1)] private readonly string m_String = text;

        public StaticDataString()
            : this("")
        {
        }

        public string String => m_String;
    }
}
