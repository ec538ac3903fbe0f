/*
 * Reads its progress from the planet's persistent data, as UseOverridenValue is fixed to true, so
 * a planet unlocked earlier counts too.
 */
namespace Zimbler.Quests;

/// <summary>Unlock a planet.</summary>
public sealed class QuestScanPlanet : Quest, IQuestProgressOverride, ICounts<Deed.PlanetUnlocked>
{
    private int m_SolarSystem;
    private int m_Planet;

    public int SolarSystem => m_SolarSystem;

    public int Planet => m_Planet;

    public override int GetTotalSubTaskCount => 1;

    public bool UseOverridenValue => true;

    /// <summary>
    /// A system or planet that cannot be found gives 0 and leaves the task open.
    /// </summary>
    public int Progress => LevelManager.Instance.Find(m_SolarSystem)?.Find(m_Planet) is { PersistentData.PlanetUnlocked: true } ? 1 : 0;

    protected override MissionText Wording => new(LocalisationEnum.Missions_ScanPlanet);

    public int Count(Deed.PlanetUnlocked deed) => deed.SolarSystem == m_SolarSystem && deed.Planet == m_Planet ? 1 : 0;
}
