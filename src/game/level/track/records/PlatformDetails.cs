namespace Zimbler.Level;

/// <summary>A kind of platform: how it looks, which jump it starts and what else landing on it does.</summary>
public sealed class PlatformDetails : DetailDescriptorBase
{
    /// <summary>Variants. Of a collapser: the top, then the middle pieces downwards, last the base.</summary>
    public TemplateList[] m_PlatformTemplateList = [];

    /// <summary>The platform stands on a column that is as long as it is high above the ground.</summary>
    public bool m_Collapser;

    public int m_PieceHeight;
    public int m_BaseHeight;
    public eArcType m_ArcType;
    public ePlatformProperty m_PlatformProperty;
    public bool m_Bounce;

    /// <summary>The theme sound of a landing.</summary>
    public string m_SoundClip = "";

    public IntRange m_Rotation;
    public IntRange m_Tilt;
    public Vector3 m_Size = Vector3.One;

    public List<AssetPool> PlatformPools { get; } = [];

    /// <summary>Always empty: the pieces of a column are among the <see cref="PlatformPools"/>.</summary>
    public List<AssetPool> SubPlatformPools { get; } = [];

    /// <summary>The platform names that a level's author can choose from.</summary>
    public static List<string> RestrictPlatformName() => ThemeManager.Instance.PlatformNames;

    public PrecalculateArc GetPrecalculateArc() => GeneratedTrackManager.Instance!.m_PrecalculateArcs[(int)m_ArcType];

    public override void CreatePools(Transform? store)
    {
        PlatformPools.Clear();
        foreach (SceneObject? template in m_PlatformTemplateList.SelectMany(list => list.PlatformTemplates))
        {
            if (template == null)
            {
                Logger.Error($"[PlatformDetails] {m_ObjectName} has a missing template");
            }
            else if (CreatePool(template, store) is { } pool)
            {
                PlatformPools.Add(pool);
            }
        }
    }

    public override string ToString() =>
        m_PlatformProperty == ePlatformProperty.None ? m_ObjectName : $"{m_ObjectName} ( {m_PlatformProperty} )";

    /// <summary>Templates of which any one will do.</summary>
    public sealed class TemplateList
    {
        public SceneObject?[] PlatformTemplates = [];

        public int Length => PlatformTemplates.Length;

        public SceneObject? FetchIndex(int index) => PlatformTemplates.ElementAtOrDefault(index);

        public SceneObject? FetchRandom() => FetchIndex(Chance.Range(0, Length));
    }
}
