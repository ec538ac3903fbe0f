/*
 * Holds the authored data of one planet and answers questions about it by adding up its sectors,
 * which in turn add up their levels, so totals are recounted at each read. Saved progress comes
 * from a PlanetUserData record, while CanBeUnlocked follows m_LevelToUnlock to the record of that
 * level. Validate compares the sectors with the globes of the two map templates.
 */
namespace Zimbler.Data;

/// <summary>A planet: a row of sectors that share a look and a kind of bean.</summary>
[JsonVersion("Planet.v1")]
public sealed partial class Planet : NavNode<Planet, SolarSystem, Sector>, IValidatable
{
    [NotNull, StringMinLength(1)] private string? m_PlanetName;
    private InspectorLocalisation m_LocalisedPlanetName;
    [NotNull, StringLength(36)] private string? m_GUID;
    [Validate] private PlanetTemplate? m_PlanetPrefab;
    [Validate] private PlanetTemplate? m_PlanetLockedPrefab;
    [NotNull, Validate] private CurrencyBField? m_CurrencyBType;
    /// <summary>
    /// Indices into the regular systems. Left at its default, it points to system 0, planet 0,
    /// sector 0, level 0.
    /// </summary>
    private LevelDefinition m_LevelToUnlock;
    [NotNull(Elements = true), MinSize(1)] private Sector[]? m_Sectors;

    public SolarSystem SolarSystem => Parent;

    public string? GUID => m_GUID;

    public string? InspectorName => m_PlanetName;

    public string PlanetName => m_LocalisedPlanetName.LocalisedText;

    public CurrencyBType? CurrencyBType => m_CurrencyBType?.CurrencyBType;

    public string CurrencyBGuid => m_CurrencyBType?.Guid ?? "";

    /// <summary>
    /// Loads the template at each read, so keep the result rather than asking twice; null when no
    /// template is set.
    /// </summary>
    public SceneObject? PlanetInstance => m_PlanetPrefab?.Planet;

    public SceneObject? PlanetLockedInstance => m_PlanetLockedPrefab?.Planet;

    /// <summary>
    /// Tests that both templates are set, not that they can be loaded. LevelManagerCache demands
    /// this of planets in the regular systems only.
    /// </summary>
    public bool HasGlobes => m_PlanetPrefab != null && m_PlanetLockedPrefab != null;

    public Sector[] Sectors => m_Sectors ?? [];

    public IEnumerable<LevelField> Levels => this.SelectMany(sector => sector);

    public int ZimbleBeansOnPlanet => this.Sum(sector => sector.ZimbleBeansInSector);

    public int PlayersZimbleBeans => this.Sum(sector => sector.PlayersZimbleBeans);

    public int SecretRoutesOnPlanet => this.Sum(sector => sector.SecretRoutesInSector);

    public int PlayersSecretRoutes => this.Sum(sector => sector.PlayersSecretRoutes);

    public int MissionsOnPlanet => this.Sum(sector => sector.MissionsInSector);

    public int MissionsComplete => this.Sum(sector => sector.MissionsComplete);

    public int LevelsOnPlanet => this.Sum(sector => sector.LevelsInSector);

    public int LevelsComplete => this.Sum(sector => sector.LevelsComplete);

    public int TotalToCompleteOnPlanet => this.Sum(sector => sector.TotalToCompleteInSector);

    public int TotalCompleted => this.Sum(sector => sector.TotalCompleted);

    public PlanetUserData PersistentData => PlanetUserData.Factory(this);

    /// <summary>
    /// A level that cannot be found is logged and leaves the planet shut. Finishing the level in
    /// either mode is enough.
    /// </summary>
    public bool CanBeUnlocked => m_LevelToUnlock.GetLevel(LevelManager.Instance) is { PersistentData.LevelPlayed: true };

    /// <summary>
    /// Follows the saga mode rule of AllLevelsComplete, but asks for no stars, unlike
    /// Sector.SectorComplete.
    /// </summary>
    public bool IsComplete => this.All(sector => sector.AllLevelsComplete);

    /// <summary>The last sector before the first locked one; null when that is the first.</summary>
    public Sector? HighestUnlockedSector => this.TakeWhile(sector => sector.PersistentData.SectorUnlocked).LastOrDefault();

    protected override Sector[]? ChildGroup => m_Sectors;

    public override string ToString() => m_PlanetName ?? "(Missing Name)";

    /// <summary>Both globes must have a place for every sector and level. A planet that is not on the map has none.</summary>
    public void Validate(ValidationResultBuilder result)
    {
        foreach (var template in new[] { m_PlanetPrefab, m_PlanetLockedPrefab })
        {
            // Globe logs nothing, unlike PlanetInstance, and a template without a globe is passed
            // over here. Once the result is invalid, no further globe is compared.
            if (result.Valid && template?.Globe is { } globe && MismatchWith(globe) is { } mismatch)
            {
                result.LogError(mismatch);
            }
        }
    }

    /// <summary>
    /// The sector counts must agree first, because the second step uses the data's index on the
    /// globe's sectors. With 3, 4 and 2 levels against 3, 5 and 2 counters, the message names
    /// sector 1 with 4 and 5, and later mismatches go unreported. A null sector counts as 0 levels.
    /// </summary>
    private string? MismatchWith(PlanetInstance globe) => globe.SectorCount != Length
        ? $"[Planet] Number of sectors in the planet data {Length}, does not equal the number of sectors in the provided template {globe.SectorCount}."
        : Sectors.Select((sector, i) => (Levels: sector?.Length ?? 0, Index: i, Counters: globe.Sectors[i].LevelCount))
            .Where(sector => sector.Levels != sector.Counters)
            .Select(sector => $"[Planet] Number of levels {sector.Levels} in the sector data {sector.Index}, does not equal the number of counters in the provided template {sector.Counters}.")
            .FirstOrDefault();
}
