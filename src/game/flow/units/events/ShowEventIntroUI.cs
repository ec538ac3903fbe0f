/*
 * Shows the event's intro and goes on when the event calls back, or at once without an event.
 */
namespace Zimbler.Flow.Units;

public sealed class ShowEventIntroUI : EventStep
{
    protected override void Begin(EventBase liveEvent, Action goOn) => liveEvent.ShowEventIntroUI(goOn);
}
