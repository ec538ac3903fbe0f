/*
 * Keeps a sector's saved progress as a record inside its planet's record, matched by position.
 * Factory goes from the sector to its planet's record and asks GetSector for the entry at the
 * sector's index, which adds blank entries until that index exists. Level records hang below in
 * the same way, but GetLevel adds only one at a time.
 */
namespace Zimbler.Data;

public sealed partial class Sector
{
    /// <summary>The saved progress in one sector. Its unlocked and reward flags can only be raised.</summary>
    [Version(0, 0, 4)]
    public sealed class SectorUserData(bool unlocked) : ProgressRecord
    {
        [Saved, Version(0, 0, 1)] private bool m_SectorUnlocked = unlocked;
        [Saved, Version(0, 0, 1)] private bool m_RewardGivenOut;
        [Saved, Version(0, 0, 2)] private List<LevelField.LevelUserData> m_Levels = [];
        [Saved, Version(0, 0, 3)] private long m_SectorCompletedTime;
        [Saved, Version(0, 0, 3)] private bool m_SectorComplete;
        [Saved, Version(0, 0, 4)] private bool m_BonusMissionsRewardGivenOut;

        public SectorUserData()
            : this(false)
        {
        }

        /// <summary>
        /// Or-ing with the old value makes a later false harmless: once true, true || false stays
        /// true.
        /// </summary>
        public bool SectorUnlocked { get => m_SectorUnlocked; set => Set(ref m_SectorUnlocked, m_SectorUnlocked || value); }

        public bool RewardGivenOut { get => m_RewardGivenOut; set => Set(ref m_RewardGivenOut, m_RewardGivenOut || value); }

        /// <summary>UTC ticks.</summary>
        public long SectorCompletedTime
        {
            get => m_SectorCompletedTime;
            set => Set(ref m_SectorCompletedTime, value);
        }

        public bool SectorComplete { get => m_SectorComplete; set => Set(ref m_SectorComplete, value); }

        public bool BonusMissionsRewardGivenOut
        {
            get => m_BonusMissionsRewardGivenOut;
            set => Set(ref m_BonusMissionsRewardGivenOut, m_BonusMissionsRewardGivenOut || value);
        }

        /// <summary>
        /// Summed from the level records on each read, so nothing has to be kept in step; 0 while
        /// there are none.
        /// </summary>
        public int NumberOfDeaths => m_Levels.Sum(level => level.NumberOfDeaths);

        public List<LevelField.LevelUserData> ExposeLevels => m_Levels;

        /// <summary>
        /// A sector with no parent, or with index -1, gets a blank record that belongs to no list,
        /// so what is written to it is not saved.
        /// </summary>
        public static SectorUserData Factory(Sector sector) =>
            sector.Parent?.PersistentData.GetSector(sector.Index) ?? RecordLists.Detached<SectorUserData>();

        /// <summary>
        /// With 3 records, index 3 adds a fourth but 4 gives null, so levels have to be asked for
        /// in order.
        /// </summary>
        public LevelField.LevelUserData? GetLevel(int index) => RecordLists.AtOrNext(m_Levels, index);
    }
}
