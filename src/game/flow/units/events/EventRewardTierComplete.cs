/*
 * Tells whether the current tier is full, which GiveTierReward needs before it pays; false without
 * an event.
 */
namespace Zimbler.Flow.Units;

public sealed class EventRewardTierComplete() : EventFact<bool>("Complete", liveEvent => liveEvent.CurrentTierIsFull, false);
