/*
 * Reads whether the chosen event is in progress; without such an event the answer is false.
 */
namespace Zimbler.Flow.Units;

public sealed class EventInProgress() : EventFact<bool>("ShouldBeActive", liveEvent => liveEvent.EventInProgress, false);
