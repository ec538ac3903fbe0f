namespace Zimbler.Flow.Units;

/// <summary>Waits for a click on something in a room. Without the room or the object's id, the path ends here.</summary>
public abstract class ObjectInteraction : ControlUnit
{
    public ControlOutput InstantOnClick { get; } = new("InstantOnClick", ControlOutput.Role.Beside);

    public ValueInput<RoomID?> Room { get; } = new("Room");

    public ValueInput<string> ObjectID { get; } = new("ObjectID", "");

    /// <param name="target">Nothing if the room has no such object.</param>
    protected abstract void Await(InRoomObject? target);

    protected override void Run(GraphFlow flow)
    {
        if (ObjectID.Value != "" && Room.Find<ShipRoomBase>() is { } room)
        {
            Await(room.GetRoomObjectByID(ObjectID.Value));
        }
    }
}
