/*
 * Builds one EventBase for each EventID up front and hands it out by ID, with no melody or level
 * music for any.
 */
namespace Zimbler.StandIns;

/// <summary>Stands in for the live events: none is running.</summary>
public static class EventManager
{
    private static readonly EventBase[] s_Events = [.. Enum.GetValues<EventID>().Select(id => new EventBase(id))];

    /// <summary>
    /// The ID's number is the array index, which holds only while EventID runs from 0 without gaps.
    /// </summary>
    public static EventBase? GetEvent(EventID id) => id == EventID.None ? null : s_Events[(int)id];

    public static CoinMelody? GetCoinMelody(eMelodyTypes type) => null;

    public static bool GetEventLevelMusic(EventID eventLevel, out AudioControllerNew.AmbientClip music)
    {
        music = default;
        return false;
    }
}
