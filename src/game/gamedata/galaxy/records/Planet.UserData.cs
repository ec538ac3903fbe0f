namespace Zimbler.Data;

public sealed partial class Planet
{
    /// <summary>The saved progress on one planet.</summary>
    [Version(0, 0, 2)]
    public sealed class PlanetUserData(bool unlocked) : ProgressRecord
    {
        [Saved, Version(0, 0, 1)] private bool m_PlanetUnlocked = unlocked;
        [Saved, Version(0, 0, 1)] private bool m_RewardGivenOut;
        [Saved, Version(0, 0, 2)] private List<Sector.SectorUserData> m_Sectors = [];

        public PlanetUserData()
            : this(false)
        {
        }

        /// <summary>Unlocking also opens the first sector, which no rule would on a planet newer than the save file.</summary>
        public bool PlanetUnlocked
        {
            get => m_PlanetUnlocked;
            set
            {
                Set(ref m_PlanetUnlocked, value);
                if (value)
                {
                    GetSector(0)!.SectorUnlocked = true;
                }
            }
        }

        /// <summary>Can only be raised.</summary>
        public bool RewardGivenOut { get => m_RewardGivenOut; set => Set(ref m_RewardGivenOut, m_RewardGivenOut || value); }

        public List<Sector.SectorUserData> ExposeSectors => m_Sectors;

        public static PlanetUserData Factory(Planet planet) => planet.Parent == null
            ? RecordLists.Detached<PlanetUserData>()
            : RecordLists.Reach(planet.Parent.PersistentData.ExposePlanets, planet.Index)!;

        public Sector.SectorUserData? GetSector(int index) => RecordLists.Reach(m_Sectors, index);
    }
}
