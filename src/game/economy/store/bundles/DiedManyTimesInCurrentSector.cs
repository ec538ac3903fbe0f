namespace Zimbler.Economy;

/// <summary>The player is stuck in the planet's newest sector.</summary>
public sealed class DiedManyTimesInCurrentSector : PlanetStoreCondition
{
    private int m_TimesDiedAtLeast;

    public int TimesDiedAtLeast => m_TimesDiedAtLeast;
}
