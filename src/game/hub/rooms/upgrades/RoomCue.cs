namespace Zimbler.Hub;

/// <summary>Acts on a room at the moment at which a clip switches its object on.</summary>
public abstract class RoomCue : Component
{
    /// <summary>None: the room that it lies in.</summary>
    [Authored] private ShipRoomBase? m_Room;

    protected ShipRoomBase Room => m_Room ?? GetComponentInParent<ShipRoomBase>()!;
}
