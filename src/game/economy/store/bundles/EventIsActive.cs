namespace Zimbler.Economy;

/// <summary>An event is in progress and not yet complete.</summary>
public sealed class EventIsActive : DynamicStoreCondition
{
    private EventID m_EventID;

    public EventID EventID => m_EventID;

    public override Type ConditionType => Type.EventIsActive;

    public override bool IsSatisfied => EventManager.Find(m_EventID) is { EventInProgress: true, EventComplete: false };
}
