namespace Zimbler.Loading;

/// <summary>
/// Holds the themes and answers every look-up along the current chain: the level's own theme first, then those it depends on.
/// </summary>
public sealed partial class ThemeManager : Singleton<ThemeManager>
{
    public const string DefaultThemeName = "Theme_Whitebox";

    /// <summary>In place of a curve's name: the component's own curve.</summary>
    public const string CustomCurveName = "_CUSTOM";

    /// <summary>The paths of the shipped themes. They name nearly all that levels are made of, so each is loaded when it is first asked for.</summary>
    public string[] m_Themes = [];

    /// <summary>Sounds that are found also outside a level, unless a theme has its own of that name.</summary>
    public ThemeCip[] m_SoundsEverywhere = [];

    private readonly List<ThemeAsset> m_ThemeChain = [];

    public IReadOnlyList<ThemeAsset> ThemeChain => m_ThemeChain;

    public IEnumerable<PlatformDetails> PlatformDetails => Records<PlatformDetails>();

    /// <summary>The records that are only scenery or obstacles.</summary>
    public IEnumerable<ObjectDetails> ObjectDetails =>
        Records<ObjectDetails>().Where(record => record is not (Level.CollectableDetails or Level.EnemyDetails));

    public IEnumerable<ObstacleDetails> ObstacleDetails => Records<ObstacleDetails>();

    public IEnumerable<DecorationDetails> DecorationDetails => Records<DecorationDetails>();

    public IEnumerable<EnvironmentDetails> EnvironmentDetails => Records<EnvironmentDetails>();

    public IEnumerable<CollectableDetails> CollectableDetails => Records<CollectableDetails>();

    public IEnumerable<EnemyDetails> EnemyDetails => Records<EnemyDetails>();

    public List<string> PlatformNames => NamesOf(PlatformDetails);

    public List<string> ObjectNames => NamesOf(ObjectDetails);

    public List<string> CollectableNames => NamesOf(CollectableDetails);

    public List<string> EnemyNames => NamesOf(EnemyDetails);

    public List<string> CurveNames =>
        [CustomCurveName, .. m_ThemeChain.SelectMany(theme => theme.m_CurveDetails).Select(curve => curve.m_CurveName).Distinct()];

    /// <summary>Makes a theme and all it depends on the current chain.</summary>
    public void LoadTheme(string name)
    {
        m_ThemeChain.Clear();
        m_ThemeChain.AddRange(ChainOf(name));

        PlayerController? hero = PlayerController.Instance;
        if (hero != null)
        {
            RemoveEffects(hero.DeathEffectsRoot);
            RemoveEffects(hero.CollisionTransform);
        }

        m_ThemeChain.ForEach(theme => theme.Initialise());
    }

    /// <summary>A theme and all it depends on, in the order in which they are asked.</summary>
    public List<ThemeAsset> ChainOf(string name)
    {
        List<ThemeAsset> chain = [];
        AddGroup(chain, [name]);
        return chain;
    }

    public bool HasTheme(string name) => FindShipped(name) != null || m_BundledThemes.Exists(theme => theme.Name == name);

    public ThemeAsset? GetTheme(string name)
    {
        ThemeAsset? found = FindShipped(name) is { } path ? Content.Load<ThemeAsset>(path) : m_BundledThemes.Find(theme => theme.Name == name);
        if (found == null)
        {
            Logger.Error($"[ThemeManager] Unable to find theme to load: {name}");
        }

        return found;
    }

    public DetailDescriptorBase? GetDetailDescriptorByName(string? name) =>
        First(name, static (theme, key) => theme.GetDetailDescriptorByName(key));

    public DetailDescriptorBase? GetDetailDescriptorByID(string? identifier) =>
        First(identifier, static (theme, key) => theme.GetDetailDescriptorByID(key));

    /// <summary>Nothing when the first record of that name is of another kind.</summary>
    public T? GetDetailDescriptorByName<T>(string? name)
        where T : DetailDescriptorBase => GetDetailDescriptorByName(name) as T;

    public T? GetDetailDescriptorByID<T>(string? identifier)
        where T : DetailDescriptorBase => GetDetailDescriptorByID(identifier) as T;

    public Curve? GetCurve(string name) => First(name, static (theme, key) => theme.GetCurveByName(key))?.m_Curve;

    public DeathEffectDetails? FindDeath(ePlayerDeaths type) =>
        First(type, static (theme, key) => theme.m_DeathEffects == null ? null : theme.m_DeathEffects.FindDeath(key));

    public CoinMelody? FindCoinMelody(eMelodyTypes type) => First(type, MelodyOf);

    public MusicalNotes.Pitch[] FindCoinScale() =>
        First(0, static (theme, _) => theme.m_CoinMelodies is { m_Scale: { Length: > 0 } scale } ? scale : null) ?? [];

    public void PlaySound(string? name, AudioSource? source = null) => FindSound(name)?.m_AudioPoolRandomClip.PlayClip(source);

    public void StopSound(string? name) => FindSound(name)?.m_AudioPoolRandomClip.Stop();

    private static List<string> NamesOf(IEnumerable<DetailDescriptorBase> records) =>
        [.. records.Select(record => record.m_ObjectName).Distinct()];

    private static void RemoveEffects(Transform? root)
    {
        if (root != null)
        {
            Generic.DestroyChildren(root.SceneObject);
        }
    }

    private static CoinMelody? MelodyOf(ThemeAsset theme, eMelodyTypes type)
    {
        if (theme.m_CoinMelodies == null)
        {
            Logger.Error($"[ThemeManager] No coin melody for theme {theme.Name}");
            return null;
        }

        CoinMelody? melody = theme.m_CoinMelodies.FindRandomMelody(type);
        return melody == null && type != eMelodyTypes.Default ? theme.m_CoinMelodies.FindRandomMelody(eMelodyTypes.Default) : melody;
    }

    private string? FindShipped(string name) => Array.Find(m_Themes, path => path.EndsWith($"/{name}", StringComparison.Ordinal));

    private ThemeCip? FindSound(string? name) =>
        First(name, static (theme, key) => theme.m_Audio == null ? null : ThemeCip.Find(theme.m_Audio.m_ThemeAudio, key))
        ?? ThemeCip.Find(m_SoundsEverywhere, name);

    // Themes that are named together stand together; what each of them depends on follows, depth first.
    private void AddGroup(List<ThemeAsset> chain, IEnumerable<string> names)
    {
        int groupStart = chain.Count;
        foreach (string name in names)
        {
            ThemeAsset? theme = GetTheme(name);
            if (theme != null && chain.Contains(theme))
            {
                Logger.Error($"[ThemeManager] Theme {name} already loaded - possible cyclic dependency");
            }
            else if (theme != null)
            {
                chain.Add(theme);
            }
        }

        chain[groupStart..].ForEach(theme => AddGroup(chain, theme.m_Dependencies.Concat(theme.m_DevelopmentDependencies)));
    }

    private IEnumerable<T> Records<T>() => m_ThemeChain.SelectMany(theme => theme.NamedRecords).OfType<T>();

    private T? First<TKey, T>(TKey key, Func<ThemeAsset, TKey, T?> look)
        where T : class
    {
        foreach (ThemeAsset theme in m_ThemeChain)
        {
            if (look(theme, key) is { } found)
            {
                return found;
            }
        }

        return null;
    }
}
