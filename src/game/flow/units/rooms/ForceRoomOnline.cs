/*
 * Writes ShouldForce to the room's ForceOnline, so a second run with false takes the force away
 * again.
 */
namespace Zimbler.Flow.Units;

public sealed class ForceRoomOnline : ActionUnit
{
    public ValueInput<RoomID?> Room { get; } = new("Room");

    public ValueInput<bool> ShouldForce { get; } = new("ShouldForce");

    protected override void Act() => Room.Find<OnlineShipRoom>()?.ForceOnline = ShouldForce.Value;
}
