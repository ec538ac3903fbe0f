/*
 * Gives the event all tier points that still remain, in one call, and goes on at once.
 */
namespace Zimbler.Flow.Units;

public sealed class GiveAllTierPoints() : EventAction(liveEvent => liveEvent.GiveAllRemainingTierPoints());
