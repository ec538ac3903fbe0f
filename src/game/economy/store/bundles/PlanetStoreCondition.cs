namespace Zimbler.Economy;

/// <summary>A condition on one planet of the regular systems.</summary>
public abstract class PlanetStoreCondition : DynamicStoreCondition
{
    private int m_SolarSystem;
    private int m_Planet;

    public Planet? Planet => LevelManager.Instance.Find(m_SolarSystem)?.Find(m_Planet);
}
