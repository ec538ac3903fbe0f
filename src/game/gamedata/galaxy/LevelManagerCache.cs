namespace Zimbler.Data;

/// <summary>The galaxy: the regular systems of the map, the special ones outside it, and the sectors that are held shut.</summary>
[JsonVersion("LevelManagerCache.v1")]
public sealed class LevelManagerCache : StaticDataCache
{
    private const int SceneExtensionLength = 6;

    /// <summary>The opening of the game asks after these levels without testing that they exist.</summary>
    private static readonly LevelDefinition[] s_OpeningLevels = [new(0, 0, 0, 3), new(0, 0, 1, 2), new(0, 0, 2, 0), new(0, 0, 3, 0)];

    private SectorIdx[]? m_ForcedSectorLocks;
    [NotNull(Elements = true), MinSize(1)] private SolarSystem[]? m_Systems = [];

    // All special systems share one progress record, so there can only be one.
    [NotNull(Elements = true), MinSize(1), MaxSize(1)] private SolarSystem[]? m_SpecialSystems = [];

    public bool IsInitialized { get; private set; }

    public SolarSystem[] Systems => m_Systems ?? [];

    public SolarSystem[] SpecialSystems => m_SpecialSystems ?? [];

    public SectorIdx[] ForcedSectorLocks => m_ForcedSectorLocks ?? [];

    /// <summary>The levels of the regular systems, then those of the special ones.</summary>
    public IEnumerable<LevelField> Levels => Planets.SelectMany(planet => planet.Levels);

    public override bool HasContent => Systems.Any(system => system?.Levels.Any() == true);

    /// <summary>Without a sound galaxy there is neither map nor ship, so one that was received has to keep every rule.</summary>
    public override string? Fault =>
        base.Fault ?? (new DataValidator().Validate(this) is { Valid: false } result ? $"breaks its rules:\n{result}" : null);

    private IEnumerable<SolarSystem> AllSystems => Systems.Concat(SpecialSystems).OfType<SolarSystem>();

    private IEnumerable<Planet> Planets => AllSystems.SelectMany(system => system);

    public override void Initialize()
    {
        foreach (var system in AllSystems)
        {
            system.Link(Array.IndexOf(Systems, system), SpecialSystems.Contains(system));
        }
        IsInitialized = true;
    }

    /// <summary>"LevelManager.System.Planet.Sector.Scene"; null for a level that is not in this tree or has no scene path.</summary>
    public string? LevelPath(LevelField? level)
    {
        var places = from system in AllSystems
                     from planet in system
                     from sector in planet
                     where level != null && sector.GetIndex(level) >= 0
                     select $"{this}.{system}.{planet}.{sector}";
        if (places.FirstOrDefault() is not { } place || level!.Path?.Split('/')[^1] is not { Length: >= SceneExtensionLength } file)
        {
            return null;
        }
        return $"{place}.{file[..^SceneExtensionLength]}";
    }

    public override string ToString() => "LevelManager";

    protected override void CheckContent(ValidationResultBuilder result)
    {
        result.LogDuplicates(
            Levels,
            level => level.Guid,
            level => $"{level.Path ?? "'null'"}: Level used multiple times, {LevelPath(level) ?? "'null'"}");
        result.LogDuplicates(Planets, planet => planet.GUID, planet => $"Planet GUID used multiple times, {planet}");
        foreach (var level in s_OpeningLevels)
        {
            result.Require(level.FindIn(Systems.ElementAtOrDefault(level.System)) != null, "m_Systems", $"The opening of the game needs {level}.");
        }

        foreach (var planet in Systems.OfType<SolarSystem>().SelectMany(system => system))
        {
            result.Require(planet.HasGlobes, "m_PlanetPrefab", "A planet on the map needs an open and a locked template.", planet);
        }

        foreach (var system in SpecialSystems.OfType<SolarSystem>())
        {
            result.Require(system.Length >= 2, "m_Planets", "The first run of all and the chase of event C01 each need a planet.", system);
        }
    }

    /// <summary>Names one sector of the regular systems.</summary>
    public struct SectorIdx
    {
        public int SolarSystem;
        public int Planet;
        public int Sector;
    }
}
