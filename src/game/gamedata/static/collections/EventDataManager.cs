/*
 * Gives lookup, index and enumeration over the events of the payload in use.
 */
using System.Collections;

namespace Zimbler.Data;

/// <summary>The calendar of live events.</summary>
public sealed class EventDataManager : StaticDataManagerBase<EventDataManager, EventDataCache>, IEnumerable<EventData>
{
    public bool IsInitialised => Cache != null;

    public int Length => Cache.Events.Length;

    public EventData this[int index] => Cache.Events[index];

    /// <summary>
    /// Returns the first match, or null if the calendar lacks the event.
    /// </summary>
    public EventData? GetEventByID(EventID id)
    {
        foreach (EventData? data in Cache.Events)
        {
            if (data?.EventID == id)
            {
                return data;
            }
        }

        return null;
    }

    /// <summary>
    /// Skips null elements, which Length and the indexer still count.
    /// </summary>
    public IEnumerator<EventData> GetEnumerator() => Cache.Events.OfType<EventData>().GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}
