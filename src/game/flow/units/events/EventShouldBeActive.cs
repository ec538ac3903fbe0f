/*
 * Reads whether the event ought to be active, a separate question from EventInProgress; false
 * without an event.
 */
namespace Zimbler.Flow.Units;

public sealed class EventShouldBeActive() : EventFact<bool>("ShouldBeActive", liveEvent => liveEvent.ShouldBeActive, false);
