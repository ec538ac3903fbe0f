namespace Zimbler.Data;

// Every list is a new one, in the order of the map, over the regular systems.
public sealed partial class LevelManager
{
    public Sector? NextLockedSector => LockedSectors.FirstOrDefault(sector => sector.Prev is { AllLevelsComplete: true });

    public Sector? LastSectorUnlocked => UnlockedPlanets.LastOrDefault()?.HighestUnlockedSector;

    private IEnumerable<Sector> Sectors => Planets.SelectMany(planet => planet);

    private IEnumerable<Planet> UnlockedPlanets => Planets.Where(planet => planet.PersistentData.PlanetUnlocked);

    private IEnumerable<Sector> LockedSectors =>
        UnlockedPlanets.SelectMany(planet => planet).Where(sector => !sector.PersistentData.SectorUnlocked);

    /// <summary>A forced lock holds its sector and every later one of that planet.</summary>
    public bool SectorIsForceLocked(Sector sector) => Cache.ForcedSectorLocks.Any(held =>
        held.SolarSystem == sector.Planet.SolarSystem.Index && held.Planet == sector.Planet.Index && held.Sector <= sector.Index);

    public List<Planet> GetPlanetsToUnlock() =>
        [.. Planets.Where(planet => !planet.PersistentData.PlanetUnlocked && planet.CanBeUnlocked)];

    public List<Sector> GetSectorsToUnlock() =>
        [.. LockedSectors.Where(sector => sector.CanBeUnlocked && !SectorIsForceLocked(sector))];

    public List<Sector> GetSectorsWithRewards() => [.. Sectors.Where(sector => sector.SectorRewardAvailable)];

    public List<Sector> GetSectorsBonusMissionRewards() => [.. Sectors.Where(sector => sector.BonusRewardAvailable)];

    /// <summary>The levels that have been finished, in saga mode or not.</summary>
    public List<LevelField> GetCompletedLevels() => [.. Levels.Where(level => level.PersistentData.LevelPlayed)];

    public List<LevelField> GetNightLevels() => GetCompletedLevels().FindAll(level => level.Meta is { IsNightLevel: true });
}
