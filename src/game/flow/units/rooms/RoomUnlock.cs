using static Zimbler.Flow.Units.Stage;

namespace Zimbler.Flow.Units;

/// <summary>Opens a room, and goes on when its show is over. The camera stays frozen.</summary>
public sealed class RoomUnlock : WaitingUnit
{
    public ValueInput<RoomID?> Room { get; } = new("Room");

    protected override void Begin(Action goOn) => With(Room.Find<ShipRoomBase>(), goOn, room => room.FlowUnlock(goOn, lUseFollowCamera: true));
}
