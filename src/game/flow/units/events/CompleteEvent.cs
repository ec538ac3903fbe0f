/*
 * Calls CompleteEvent on the chosen live event, then goes on without waiting for a callback.
 */
namespace Zimbler.Flow.Units;

public sealed class CompleteEvent() : EventAction(liveEvent => liveEvent.CompleteEvent());
