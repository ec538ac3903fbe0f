/*
 * Calls EndEvent on the chosen live event, then goes on without waiting for a callback.
 */
namespace Zimbler.Flow.Units;

public sealed class EndEvent() : EventAction(liveEvent => liveEvent.EndEvent());
