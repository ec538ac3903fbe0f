namespace Zimbler.Economy;

/// <summary>The player has got this far among an event's prizes.</summary>
public sealed class ReachedEventTier : DynamicStoreCondition
{
    private EventID m_EventID;
    private int m_RewardTierReached;

    public EventID EventID => m_EventID;

    public override Type ConditionType => Type.ReachedEventTier;

    public override bool IsSatisfied => EventManager.Find(m_EventID)?.CurrentRewardTier >= m_RewardTierReached;
}
