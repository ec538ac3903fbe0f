using static Zimbler.Flow.Units.Stage;

namespace Zimbler.Flow.Units;

/// <summary>Buys a room's next level, and goes on when that has been shown or refused.</summary>
public sealed class UpgradeRoom : WaitingUnit
{
    public ValueInput<RoomID?> Room { get; } = new("Room");

    protected override void Begin(Action goOn) => With(Room.Find<ShipRoomBase>(), goOn, room => room.AttemptRoomUpgrade(goOn));
}
