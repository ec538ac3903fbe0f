namespace Zimbler.Data;

/// <summary>A planet: a row of sectors that share a look and a kind of bean.</summary>
[JsonVersion("Planet.v1")]
public sealed partial class Planet : NavNode<Planet, SolarSystem, Sector>
{
    [NotNull, StringMinLength(1)] private string? m_PlanetName;
    private InspectorLocalisation m_LocalisedPlanetName;
    [NotNull, StringLength(36)] private string? m_GUID;
    [Validate] private PlanetTemplate? m_PlanetPrefab;
    [Validate] private PlanetTemplate? m_PlanetLockedPrefab;
    [NotNull, Validate] private CurrencyBField? m_CurrencyBType;
    private LevelDefinition m_LevelToUnlock;
    [NotNull(Elements = true), MinSize(1)] private Sector[]? m_Sectors;

    public SolarSystem SolarSystem => Parent;

    public string? GUID => m_GUID;

    public string? InspectorName => m_PlanetName;

    public string PlanetName => m_LocalisedPlanetName.LocalisedText;

    public CurrencyBType? CurrencyBType => m_CurrencyBType?.CurrencyBType;

    public string CurrencyBGuid => m_CurrencyBType?.Guid ?? "";

    public SceneObject? PlanetInstance => m_PlanetPrefab?.Planet;

    public SceneObject? PlanetLockedInstance => m_PlanetLockedPrefab?.Planet;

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

    public bool CanBeUnlocked => m_LevelToUnlock.GetLevel(LevelManager.Instance) is { PersistentData.LevelPlayed: true };

    public bool IsComplete => this.All(sector => sector.AllLevelsComplete);

    /// <summary>The last sector before the first locked one; null when that is the first.</summary>
    public Sector? HighestUnlockedSector => this.TakeWhile(sector => sector.PersistentData.SectorUnlocked).LastOrDefault();

    protected override Sector[]? ChildGroup => m_Sectors;

    public override string ToString() => m_PlanetName ?? "(Missing Name)";
}
