namespace Zimbler.Quests;

/// <summary>A condition on one sector of the regular systems.</summary>
public abstract class SectorAppearanceTrigger : QuestAppearanceTrigger
{
    private int m_SolarSystem;
    private int m_Planet;
    private int m_Sector;

    public Sector? Sector => LevelManager.Instance.Find(m_SolarSystem)?.Find(m_Planet)?.Find(m_Sector);

    public bool IsValid => Sector != null;
}
