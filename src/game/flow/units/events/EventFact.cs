namespace Zimbler.Flow.Units;

/// <summary>A fact about one live event, and what to answer if there is no such event.</summary>
public abstract class EventFact<T>(string key, Func<EventBase, T> read, T otherwise) : ValueUnit<T>(key)
{
    public ValueInput<EventID> Event { get; } = new("Event");

    protected override T Read() => EventManager.Find(Event.Value) is { } liveEvent ? read(liveEvent) : otherwise;
}
