using static Zimbler.Flow.Units.Stage;

namespace Zimbler.Flow.Units;

/// <summary>Moves the camera to a room. The end of the move frees camera, clicks and HUD; a second move ends this path for good.</summary>
public sealed class FocusOnRoom : WaitingUnit
{
    public ValueInput<RoomID?> Room { get; } = new("Room");

    public ValueInput<float> Zoom { get; } = new("Zoom");

    public ValueInput<bool> UseZoomCurve { get; } = new("UseZoomCurve", true);

    public ValueInput<bool> FadeRooms { get; } = new("FadeRooms", true);

    public ValueInput<ShipHubController.RoomOffsets> Offset { get; } = new("Offset", ShipHubController.RoomOffsets.Centre);

    public ValueInput<float> SpeedMultiplier { get; } = new("SpeedMultiplier", -1f);

    protected override void Begin(Action goOn) => With(Room.Find<ShipRoomBase>(), goOn, room => room.FocusOnRoom(
        SpeedMultiplier.Value > 0f ? SpeedMultiplier.Value : Ship.ZoomSpeedMultiplier, -1f, Zoom.Value, UseZoomCurve.Value, FadeRooms.Value, Offset.Value, goOn));
}
