/*
 * Keeps the progress of one level and decides, in Factory, which record a level gets. Callers
 * reach it through LevelField.PersistentData, then report a started run, a death or a finish, or
 * write whole bit sets. Beans and characters have a saved count beside their set, and both must
 * change together; the routes' count is worked out from the bits. Sector and planet totals read
 * these numbers afresh.
 */
namespace Zimbler.Data;

public sealed partial class LevelField
{
    /// <summary>The record of a level that its sector does not list: a course that a developer tries out.</summary>
    [NonSerialized] private LevelUserData? m_UnsavedData;

    /// <summary>The saved progress in one level. In the "raw" sets, bit i stands for the level's bean, route or character i.</summary>
    [Version(0, 0, 5)]
    public sealed class LevelUserData : ProgressRecord
    {
        /// <summary>
        /// Sector.AllLevelsComplete reads this in saga mode and LevelPlayed otherwise. Unlocking
        /// the next level or a planet depends on LevelPlayed alone.
        /// </summary>
        [Saved, Version(0, 0, 1)] private bool m_LevelComplete;
        [Saved, Version(0, 0, 1)] private int m_NumberOfDeathsSinceLastComplete;
        [Saved, Version(0, 0, 1)] private int m_NumberOfTimesCompleted;
        [Saved, Version(0, 0, 1)] private long m_DateFirstCompleted;
        [Saved, Version(0, 0, 1)] private long m_DateLastCompleted;
        [Saved, Version(0, 0, 1)] private long m_RawZimbleBeansCollected;
        [Saved, Version(0, 0, 1)] private int m_ZimbleBeansCollectedCount;
        [Saved, Version(0, 0, 1)] private long m_RawSecretRoutesCollected;
        [Saved, Version(0, 0, 2)] private int m_HighScore;
        [Saved, Version(0, 0, 3)] private int m_NumberOfTimesPlayed;
        [Saved, Version(0, 0, 4)] private int m_NumberOfDeaths;
        [Saved, Version(0, 0, 5)] private long m_RawCharactersCollected;
        [Saved, Version(0, 0, 5)] private int m_CharactersCollectedCount;
        [Saved, Version(0, 0, 1)] private bool m_LevelPlayerd;

        /// <summary>Finished at least once.</summary>
        public bool LevelPlayed { get => m_LevelPlayerd; set => Set(ref m_LevelPlayerd, value); }

        /// <summary>Finished while saga mode was on.</summary>
        public bool LevelComplete { get => m_LevelComplete; set => Set(ref m_LevelComplete, value); }

        public int NumberOfDeaths => m_NumberOfDeaths;

        public int NumberOfDeathsSinceLastComplete => m_NumberOfDeathsSinceLastComplete;

        public int NumberOfTimesPlayed => m_NumberOfTimesPlayed;

        public int NumberOfTimesCompleted { get => m_NumberOfTimesCompleted; set => Set(ref m_NumberOfTimesCompleted, value); }

        /// <summary>UTC ticks.</summary>
        public long DateFirstCompleted { get => m_DateFirstCompleted; set => Set(ref m_DateFirstCompleted, value); }

        /// <summary>Local ticks, unlike every other saved time.</summary>
        public long DateLastCompleted { get => m_DateLastCompleted; set => Set(ref m_DateLastCompleted, value); }

        public int HighScore => m_HighScore;

        public long RawZimbleBeansCollected { get => m_RawZimbleBeansCollected; set => SetZimbleBeanData(value); }

        public int ZimbleBeansCollectedCount => m_ZimbleBeansCollectedCount;

        public long RawCharactersCollected { get => m_RawCharactersCollected; set => SetCharacterData(value); }

        public int CharactersCollectedCount => m_CharactersCollectedCount;

        /// <summary>
        /// Assigning does not overwrite: with routes 0 and 2 saved (binary 101), setting 010 gives
        /// 111, and setting 0 changes nothing.
        /// </summary>
        public long RawSecretRoutesCollected { get => m_RawSecretRoutesCollected; set => SetSecretRoutesCollected(value); }

        public int SecretRoutesCollectedCount => (int)long.PopCount(m_RawSecretRoutesCollected);

        /// <summary>
        /// A level without a parent gets a detached record. One that its sector does not list keeps
        /// a single unsaved record for as long as the object lives. Any other uses the entry at its
        /// Index in the sector's list, so progress belongs to the position and not to the scene:
        /// reordering levels would hand them each other's progress.
        /// </summary>
        public static LevelUserData Factory(LevelField level) => level.Parent == null ? RecordLists.Detached<LevelUserData>()
            : level.Index < 0 ? level.m_UnsavedData ??= new LevelUserData()
            : RecordLists.Reach(level.Parent.PersistentData.ExposeLevels, level.Index)!;

        public void RegisterStartRun() => Set(ref m_NumberOfTimesPlayed, m_NumberOfTimesPlayed + 1);

        public void OnPlayerDied()
        {
            // This total is not reset by a finish; the second counter starts again from 0 in
            // OnLevelComplete.
            Set(ref m_NumberOfDeaths, m_NumberOfDeaths + 1);
            m_NumberOfDeathsSinceLastComplete++;
        }

        /// <summary>
        /// Clears the deaths and nothing more. The finished marks, dates and number of completions
        /// have to be set by the caller.
        /// </summary>
        public void OnLevelComplete() => Set(ref m_NumberOfDeathsSinceLastComplete, 0);

        /// <summary>
        /// A lower score leaves the record as it is: 700 after 900 keeps 900.
        /// </summary>
        public void RegisterHighScore(int score) => Set(ref m_HighScore, Math.Max(m_HighScore, score));

        /// <summary>Replaces the set.</summary>
        public void SetZimbleBeanData(long beans)
        {
            // The caller must pass earlier beans along with new ones, or they are lost. Binary
            // 1011 stands for beans 0, 1 and 3 and gives a count of 3.
            Set(ref m_RawZimbleBeansCollected, beans);
            m_ZimbleBeansCollectedCount = (int)long.PopCount(beans);
        }

        /// <summary>Replaces the set.</summary>
        public void SetCharacterData(long characters)
        {
            // Characters follow the same rule as beans: pass the full set, and the count is taken
            // from its bits.
            Set(ref m_RawCharactersCollected, characters);
            m_CharactersCollectedCount = (int)long.PopCount(characters);
        }

        /// <summary>Adds to the set: a route once found stays found.</summary>
        public void SetSecretRoutesCollected(long routes) => Set(ref m_RawSecretRoutesCollected, m_RawSecretRoutesCollected | routes);
    }
}
