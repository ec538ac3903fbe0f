using static Zimbler.Flow.Units.Stage;

namespace Zimbler.Flow.Units;

/// <summary>Moves the camera to the room of the beans that were brought home last.</summary>
public sealed class FocusOnBeanRoom : WaitingUnit
{
    protected override void Begin(Action goOn) =>
        With(Ship.GetRoomByCurrencyType(), goOn, room => room.FocusOnRoom(-1f, 0f, true, true, ShipHubController.RoomOffsets.Centre, goOn));
}
