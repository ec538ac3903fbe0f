namespace Zimbler.Flow.Units;

public sealed class RoomReadyToUnlock : BranchUnit
{
    public ValueInput<RoomID?> Room { get; } = new("Room");

    /// <summary>
    /// No room ID answers yes, but an ID whose room is not found answers no.
    /// </summary>
    protected override bool Answer => Room.Value == null || Room.Find<ShipRoomBase>() is { ReadyToUnlock: true };
}
