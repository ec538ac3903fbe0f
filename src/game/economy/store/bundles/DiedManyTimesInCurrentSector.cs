namespace Zimbler.Economy;

/// <summary>The player is stuck in the planet's newest sector.</summary>
public sealed class DiedManyTimesInCurrentSector : PlanetStoreCondition
{
    private int m_TimesDiedAtLeast;

    public Sector? Sector => Planet?.HighestUnlockedSector;

    public override Type ConditionType => Type.DiedLotsInSector;

    public override bool IsSatisfied => Sector?.PersistentData is { SectorComplete: false } sector && sector.NumberOfDeaths >= m_TimesDiedAtLeast;
}
