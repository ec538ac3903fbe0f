namespace Zimbler.Flow.Units;

/// <summary>One that does not wait.</summary>
public abstract class EventAction(Action<EventBase> act) : EventStep
{
    protected override void Begin(EventBase liveEvent, Action goOn)
    {
        act(liveEvent);
        goOn();
    }
}
