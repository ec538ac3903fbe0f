/*
 * Answers whether a room is unlocked; a missing ID is reported, and that or an unknown room
 * answers no.
 */
namespace Zimbler.Flow.Units;

public sealed class RoomUnlocked() : ValueUnit<bool>("Unlocked")
{
    public ValueInput<RoomID?> Room { get; } = new("Room");

    protected override bool Read() => this.Needs(Room.Value, "Ship Room value is null.") != null && Room.Find<ShipRoomBase>() is { Unlocked: true };
}
