/*
 * Reads the chosen event's current reward tier, and answers -1 if there is no such event.
 */
namespace Zimbler.Flow.Units;

public sealed class EventCurrentRewardTier() : EventFact<int>("TierIndex", liveEvent => liveEvent.CurrentRewardTier, -1);
