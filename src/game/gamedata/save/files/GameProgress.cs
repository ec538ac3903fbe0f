/*
 * Holds the player's progress in one save file, as single values and as collections of records.
 * Galaxy records are found by position and the others by id, and asking for a missing one can add
 * a blank. The galaxy lists start empty and are filled by OnGameLoadComplete_HandlePlanetData,
 * which waits for the static data because it copies the shape of the galaxy. Static members such
 * as GetCheckpoint and EarlyAccess work on Instance.
 */
namespace Zimbler.Data;

/// <summary>How far the player has come: the galaxy, the ship, outfits, boosts, events, lives.</summary>
[Version(0, 0, 19)]
public sealed partial class GameProgress : File<GameProgress>
{
    // The order of these fields is the file format.
    [Saved, Version(0, 0, 2)] public Variable<bool> HasPlayedFirstLevel = false;
    /// <summary>
    /// Created in the constructor, since a field initialiser cannot pass this to it.
    /// </summary>
    [Saved, Version(0, 0, 4)] private readonly EarlyAccess m_EarlyAccess;
    [Saved, Version(0, 0, 4)] public Variable<int> CurrentSystem = 0;
    [Saved, Version(0, 0, 4)] public Variable<int> CurrentPlanet = 0;
    [Saved, Version(0, 0, 4)] public Variable<int> CurrentSector = 0;
    /// <summary>
    /// One slot for each checkpoint group, sized when the object is made; the group number is the
    /// index.
    /// </summary>
    [Saved, Version(0, 0, 5)] private readonly float[] m_FlowCheckpoints = new float[CheckpointTable.Instance.NumCheckpoints];
    [Saved, Version(0, 0, 6)] public Variable<long> TimeForNextLife = 0;
    /// <summary>
    /// One of the times that BringTimesBack lowers to the present. A new field that stores when
    /// something last happened belongs in that method too.
    /// </summary>
    [Saved, Version(0, 0, 6)] public Variable<long> InfiniteLivesStartTime = 0;
    [Saved, Version(0, 0, 6)] public Variable<float> InfiniteLivesDuration = 0;
    [Saved, Version(0, 0, 7)] private Variable<int> CurrentCharacter = -1; // Retired; it only holds its place.
    /// <summary>
    /// A record's position is its only link to its system, so reordering systems in the game data
    /// would hand progress to the wrong ones.
    /// </summary>
    [Saved, Version(0, 0, 8)] private readonly List<SolarSystem.SolarSystemUserData> m_SolarSystemData = [];
    /// <summary>
    /// Kept apart because special systems are counted separately; SolarSystemUserData.Factory uses
    /// entry 0 of this list for a special system.
    /// </summary>
    [Saved, Version(0, 0, 8)] private readonly List<SolarSystem.SolarSystemUserData> m_SpecialSystemData = [];
    [Saved, Version(0, 0, 8)] private readonly OrderedDictionary<string, ShipRoomUserData> m_ShipRooms = [];
    [Saved, Version(0, 0, 9)] private readonly OrderedDictionary<string, CharacterManager.CharacterUserData> m_Characters = [];
    [Saved, Version(0, 0, 9)] public Variable<int> NumberOfLives = -1;
    [Saved, Version(0, 0, 9)] public Variable<int> BeansCollectedSinceShip = 0;
    [Saved, Version(0, 0, 9)] public Variable<string> BeanTypeLastCollected = "";
    [Saved, Version(0, 0, 9)] private Variable<string> EventLevelGuids = ""; // Retired; it only holds its place.
    [Saved, Version(0, 0, 9)] public Variable<int> CurrentReadyTeleporter = -1;
    [Saved, Version(0, 0, 9)] public Variable<int> CurrentChargingTeleporter = -1;
    [Saved, Version(0, 0, 9)] public Variable<int> LivesSpentSinceTeleporterUpdate = 0;
    [Saved, Version(0, 0, 9)] private readonly OrderedDictionary<string, TeleporterUserData> m_TeleporterData = [];
    /// <summary>
    /// May still hold a key such as "Replicator1". GetReplicatorUserData moves that record to
    /// "Silver" when "Silver" is asked for, unless a "Silver" record exists, which then wins.
    /// </summary>
    [Saved, Version(0, 0, 9)] private readonly OrderedDictionary<string, ReplicatorUserData> m_ReplicatorData = [];
    [Saved, Version(0, 0, 9)] private readonly OrderedDictionary<string, BoostUserData> m_Boosts = [];
    [Saved, Version(0, 0, 9)] public Variable<long> SatelliteLastAppearance = 0;
    [Saved, Version(0, 0, 9)] public Variable<long> AdvertLivesLastCollected = 0;
    [Saved, Version(0, 0, 9)] private readonly OrderedDictionary<string, CurrencyBUserData> m_CurrencyBData = [];
    /// <summary>
    /// Reset removes these records instead of blanking them, so an EventUserData fetched before a
    /// reset is no longer the one that gets saved.
    /// </summary>
    [Saved, Version(0, 0, 10)] private readonly OrderedDictionary<string, EventUserData> m_Events = [];
    [Saved, Version(0, 0, 12)] public Variable<bool> PlayedBeforeWipe = false;
    [Saved, Version(0, 0, 13)] public Variable<int> CinemaAdvertsRemaining = 0;
    [Saved, Version(0, 0, 13)] public Variable<long> LastCinemaReset = 0;
    [Saved, Version(0, 0, 14)] public Variable<int> CinemaAdvertsWatched = 0;
    [Saved, Version(0, 0, 15)] public Variable<bool> ShownCinemaAdNotice = false;
    [Saved, Version(0, 0, 16)] public Variable<int> ReplicatorSpins = 0;
    [Saved, Lasting, Version(0, 0, 17)] public Variable<bool> ShownCostumeAdNotice = false;
    [Saved, Version(0, 0, 18)] public Variable<string> CurrentCharacterID = "";
    [Saved, Version(0, 0, 19)] public CinemaData CinemaData = new();
    [Saved, Version(0, 0, 1)] public Variable<int> DashSkillLevel = 0;
    [Saved, Version(0, 0, 1)] public Variable<int> SonicBungleSkillLevel = 0;
    [Saved, Version(0, 0, 1)] public Variable<int> SunBlasterSkillLevel = 0;
    [Saved, Version(0, 0, 1)] public Variable<int> LastSkillActivated = 0;
    [Saved, Lasting, Version(0, 0, 1)] public Variable<int> PlayerOnShip = 0;

    public GameProgress()
        : base("sav01")
    {
        m_EarlyAccess = new EarlyAccess(this);
        Providers.AddRange([SaveKeys.LocalCopy(SaveKeys.Progress), new GameSparksBlob()]);
    }

    public static EarlyAccess EarlyAccess => Instance.m_EarlyAccess;

    public static void MarkDirty() => Instance.IsDirty = true;

    /// <summary>The progress of a flow checkpoint group; -1 for a group that has no slot.</summary>
    public static float GetCheckpoint(int group) => HasCheckpoint(group) ? Instance.m_FlowCheckpoints[group] : -1;

    /// <summary>
    /// A group without a slot is ignored: with 5 slots, groups 0 to 4 are stored, while 5 and -1 do
    /// nothing.
    /// </summary>
    public static void SetCheckpoint(int group, float value)
    {
        if (HasCheckpoint(group))
        {
            // The array element is passed by reference, so Set can write straight into the slot.
            Instance.Set(ref Instance.m_FlowCheckpoints[group], value);
        }
    }

    /// <summary>
    /// The steps, checkpoints and record collections sit in readonly fields, so they are emptied in
    /// place after the base class has done its part.
    /// </summary>
    public override void Reset()
    {
        base.Reset();
        m_EarlyAccess.Reset();
        // Known groups read 0 afterwards, while groups without a slot still read -1.
        Array.Clear(m_FlowCheckpoints);
        // Rebuilds both lists at once from LevelManager, so the galaxy must be loaded by now. The
        // records are new objects; fetch them again after a reset.
        ResetGalaxy();
        ResetRecords();
    }

    /// <summary>
    /// Guards each use of a group number as an index, for reading and writing alike.
    /// </summary>
    private static bool HasCheckpoint(int group) => group >= 0 && group < Instance.m_FlowCheckpoints.Length;
}
