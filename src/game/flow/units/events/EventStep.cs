using static Zimbler.Flow.Units.Stage;

namespace Zimbler.Flow.Units;

/// <summary>A step for one live event. Without such an event it just goes on.</summary>
public abstract class EventStep : WaitingUnit
{
    public ValueInput<EventID> Event { get; } = new("Event");

    protected abstract void Begin(EventBase liveEvent, Action goOn);

    protected override void Begin(Action goOn) => With(EventManager.Find(Event.Value), goOn, liveEvent => Begin(liveEvent, goOn));
}
