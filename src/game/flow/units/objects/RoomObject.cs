namespace Zimbler.Flow.Units;

/// <summary>Something that shows in a room, or on the chained door that stands in its place.</summary>
public sealed class RoomObject() : ValueUnit<SceneObject?>("Object")
{
    public ValueInput<RoomID?> Room { get; } = new("Room");

    public ValueInput<string> ObjectID { get; } = new("ObjectID", "");

    protected override SceneObject? Read() => Room.Find<ShipRoomBase>()?.GetRoomObjectByID(ObjectID.Value)?.SceneObject;
}
