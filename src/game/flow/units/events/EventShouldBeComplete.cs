/*
 * Reads whether the event ought to be complete, a separate question from EventComplete; false
 * without an event.
 */
namespace Zimbler.Flow.Units;

public sealed class EventShouldBeComplete() : EventFact<bool>("Complete", liveEvent => liveEvent.EventShouldBeComplete, false);
