namespace Zimbler.Economy;

/// <summary>The player has got this far among an event's prizes.</summary>
public sealed class ReachedEventTier : DynamicStoreCondition
{
    private EventID m_EventID;
    private int m_RewardTierReached;

    public EventID EventID => m_EventID;

    public int RewardTierReached => m_RewardTierReached;
}
