namespace Zimbler.Loading;

/// <summary>What the levels of one planet are made of: records by name, curves, death effects, melodies and sounds.</summary>
public sealed class ThemeAsset : Asset
{
    public PlatformsAsset? m_Platforms;
    public DecorationAsset? m_Decorations;
    public EnvironmentAsset? m_Environments;
    public ObstacleAsset? m_Obstacles;
    public CollectablesAsset? m_Collectables;
    public EnemiesAsset? m_Enemies;
    public DeathEffectsAsset? m_DeathEffects;
    public CoinMelodiesAsset? m_CoinMelodies;
    public AudioAsset? m_Audio;
    public CurveStore[] m_CurveDetails = [];

    /// <summary>The themes to ask, by name, for what this one lacks.</summary>
    public string[] m_Dependencies = [];

    public string[] m_DevelopmentDependencies = [];

    private readonly Dictionary<string, DetailDescriptorBase> m_AssetsByGUID = [];
    private readonly OrderedDictionary<string, DetailDescriptorBase> m_AssetsByName = [];
    private readonly Dictionary<string, CurveStore> m_CurvesByName = [];

    /// <summary>The records of all tables. Of two with one name or identifier, the earlier is found.</summary>
    public IEnumerable<DetailDescriptorBase> Records =>
        new IRecordTable?[] { m_Platforms, m_Environments, m_Decorations, m_Obstacles, m_Collectables, m_Enemies }
            .SelectMany(table => table?.Records ?? []);

    internal IEnumerable<DetailDescriptorBase> NamedRecords => m_AssetsByName.Values;

    /// <summary>Builds the indexes and prepares the death effects; run whenever the theme becomes current.</summary>
    public void Initialise()
    {
        m_AssetsByGUID.Clear();
        m_AssetsByName.Clear();
        m_CurvesByName.Clear();
        foreach (DetailDescriptorBase record in Records)
        {
            m_AssetsByGUID.TryAdd(record.IdentifierAllPlatforms, record);
            m_AssetsByName.TryAdd(record.m_ObjectName, record);
            record.Theme = this;
        }

        foreach (CurveStore curve in m_CurveDetails)
        {
            m_CurvesByName.TryAdd(curve.m_CurveName, curve);
        }

        if (m_DeathEffects != null)
        {
            m_DeathEffects.InitDeathObjects();
        }
    }

    public DetailDescriptorBase? GetDetailDescriptorByName(string? name) => Look(m_AssetsByName, name);

    public DetailDescriptorBase? GetDetailDescriptorByID(string? identifier) => Look(m_AssetsByGUID, identifier);

    public T? GetDetailDescriptorByName<T>(string? name)
        where T : DetailDescriptorBase => GetDetailDescriptorByName(name) as T;

    public T? GetDetailDescriptorByID<T>(string? identifier)
        where T : DetailDescriptorBase => GetDetailDescriptorByID(identifier) as T;

    public CurveStore? GetCurveByName(string? name) => Look(m_CurvesByName, name);

    private static T? Look<T>(IReadOnlyDictionary<string, T> index, string? key)
        where T : class => string.IsNullOrEmpty(key) ? null : index.GetValueOrDefault(key);
}
