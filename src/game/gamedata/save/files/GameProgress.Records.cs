namespace Zimbler.Data;

// The records kept by id. Asking for an unknown id makes a blank record.
public sealed partial class GameProgress
{
    private static readonly Dictionary<string, string> s_FormerReplicatorKeys = new()
    {
        ["Silver"] = "Replicator1",
        ["Gold"] = "Replicator2",
        ["Prism"] = "Replicator3",
        ["Preview"] = "ReplicatorPreview",
    };

    public ShipRoomUserData GetShipRoomUserData(RoomID room) => RecordOf(m_ShipRooms, room.ID);

    public CharacterManager.CharacterUserData GetCharacterUserData(string id) => RecordOf(m_Characters, id);

    public TeleporterUserData GetTeleporterUserData(string id) => RecordOf(m_TeleporterData, id);

    public BoostUserData GetBoostUserData(string id) => RecordOf(m_Boosts, id);

    public CurrencyBUserData GetCurrencyBUserData(string id) => RecordOf(m_CurrencyBData, id);

    public EventUserData GetEventUserData(string id) => RecordOf(m_Events, id);

    public ReplicatorUserData GetReplicatorUserData(string id)
    {
        if (s_FormerReplicatorKeys.TryGetValue(id, out string? formerKey) && m_ReplicatorData.Remove(formerKey, out var record))
        {
            m_ReplicatorData.TryAdd(id, record);
        }

        return RecordOf(m_ReplicatorData, id);
    }

    public void ResetCharacters() => ResetAll(m_Characters);

    /// <summary>
    /// Lets whatever happened later than now have happened now. A clock that was ahead for a while leaves such times behind,
    /// and what comes back some hours after them would stay away until then.
    /// </summary>
    public void BringTimesBack(long now)
    {
        InfiniteLivesStartTime = Math.Min(InfiniteLivesStartTime, now);
        SatelliteLastAppearance = Math.Min(SatelliteLastAppearance, now);
        AdvertLivesLastCollected = Math.Min(AdvertLivesLastCollected, now);
        LastCinemaReset = Math.Min(LastCinemaReset, now);
        foreach (BoostUserData boost in m_Boosts.Values)
        {
            boost.LastUsedTime = Math.Min(boost.LastUsedTime, now);
        }
    }

    private static void ResetAll<TRecord>(OrderedDictionary<string, TRecord> records)
        where TRecord : ProgressRecord
    {
        foreach (TRecord record in records.Values)
        {
            record.Reset();
        }
    }

    // In place, because rooms and teleporters keep hold of their records.
    private void ResetRecords()
    {
        ResetAll(m_ShipRooms);
        ResetCharacters();
        ResetAll(m_TeleporterData);
        ResetAll(m_ReplicatorData);
        ResetAll(m_Boosts);
        ResetAll(m_CurrencyBData);
        m_Events.Clear();
    }
}
