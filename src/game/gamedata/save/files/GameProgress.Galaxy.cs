namespace Zimbler.Data;

// The records of the galaxy mirror its tree by position.
public sealed partial class GameProgress
{
    /// <summary>Fills a list with blank records for these systems. Only the first sector of each planet starts unlocked.</summary>
    public static void ResetSolarSystemDataData(List<SolarSystem.SolarSystemUserData> records, IEnumerable<SolarSystem> systems)
    {
        records.Clear();
        foreach (SolarSystem system in systems)
        {
            var record = new SolarSystem.SolarSystemUserData();
            record.ExposePlanets.AddRange(system.Select(BlankRecordOf));
            records.Add(record);
        }
    }

    /// <summary>The record at an index. One past the end makes a new one; any further answers nothing.</summary>
    public SolarSystem.SolarSystemUserData? SolarSystemData(int id) => SystemAt(m_SolarSystemData, id);

    /// <inheritdoc cref="SolarSystemData"/>
    public SolarSystem.SolarSystemUserData? SpecialSystemData(int id) => SystemAt(m_SpecialSystemData, id);

    /// <summary>The place at which the map opens after the next start. A special system is not on the map.</summary>
    public void RememberOnMap(Sector sector) =>
        (CurrentSystem, CurrentPlanet, CurrentSector) = (Math.Max(sector.Planet.SolarSystem.Index, 0), sector.Planet.Index, sector.Index);

    /// <summary>Builds the lists of a new player; a list that holds records stays as it is.</summary>
    public void OnGameLoadComplete_HandlePlanetData()
    {
        if (m_SolarSystemData.Count == 0)
        {
            ResetSolarSystemDataData(m_SolarSystemData, LevelManager.Instance);
        }

        if (m_SpecialSystemData.Count == 0)
        {
            ResetSolarSystemDataData(m_SpecialSystemData, LevelManager.Instance.SpecialSystems);
        }
    }

    protected override void OnInstanceCreated() => SaveWaits.UntilStaticDataRefresh(OnGameLoadComplete_HandlePlanetData);

    private static Planet.PlanetUserData BlankRecordOf(Planet planet)
    {
        var record = new Planet.PlanetUserData(false);
        foreach (Sector sector in planet)
        {
            var sectorRecord = new Sector.SectorUserData(record.ExposeSectors.Count == 0);
            sectorRecord.ExposeLevels.AddRange(sector.Select(_ => new LevelField.LevelUserData()));
            record.ExposeSectors.Add(sectorRecord);
        }

        return record;
    }

    private static SolarSystem.SolarSystemUserData? SystemAt(List<SolarSystem.SolarSystemUserData> records, int id)
    {
        if (id == records.Count)
        {
            records.Add(new SolarSystem.SolarSystemUserData());
        }

        return records.ElementAtOrDefault(id);
    }

    private void ResetGalaxy()
    {
        m_SolarSystemData.Clear();
        m_SpecialSystemData.Clear();
        OnGameLoadComplete_HandlePlanetData();
    }
}
