namespace Zimbler.Flow.Units;

public sealed class RoomAffordUpgrade : BranchUnit
{
    public ValueInput<RoomID?> Room { get; } = new("Room");

    /// <summary>
    /// No room ID answers no, but an ID whose room is not found answers yes.
    /// </summary>
    protected override bool Answer => Room.Value != null && Room.Find<ShipRoomBase>() is not { AffordUpgrade: false };
}
