/*
 * Reads whether the chosen event is complete; without such an event the answer is false.
 */
namespace Zimbler.Flow.Units;

public sealed class EventComplete() : EventFact<bool>("Complete", liveEvent => liveEvent.EventComplete, false);
