namespace Zimbler.Flow.Units;

/// <summary>Something of a room, or of the chained door that stands in its place, while it shows.</summary>
public sealed class RoomObject() : ValueUnit<SceneObject?>("Object")
{
    public ValueInput<RoomID?> Room { get; } = new("Room");

    public ValueInput<string> ObjectID { get; } = new("ObjectID", "");

    protected override SceneObject? Read() => Room.Find<ShipRoomBase>()?.FindShownObject(ObjectID.Value)?.SceneObject;
}
