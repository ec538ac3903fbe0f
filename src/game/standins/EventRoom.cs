namespace Zimbler.Hub;

/// <summary>Stands in for a guest's room: it only knows its event and its node.</summary>
public sealed class EventRoom : OnlineShipRoom
{
    [Authored] private EventID m_EventID;

    public EventBase? Event => EventManager.Find(m_EventID);

    public Transform? PositionNode => Hub.EventNode(Event?.RoomNode ?? -1);
}
