/*
 * Gives a room's current level, or -1 if the room is not found.
 */
namespace Zimbler.Flow.Units;

public sealed class RoomLevel() : ValueUnit<int>("Level")
{
    public ValueInput<RoomID?> Room { get; } = new("Room");

    protected override int Read() => Room.Find<ShipRoomBase>()?.CurrentLevel ?? -1;
}
