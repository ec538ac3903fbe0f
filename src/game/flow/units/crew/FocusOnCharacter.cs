using static Zimbler.Flow.Units.Stage;

namespace Zimbler.Flow.Units;

/// <summary>Moves the camera close to one of the crew, with room for a bubble below him. It ends like <see cref="FocusOnRoom"/>.</summary>
public sealed class FocusOnCharacter : WaitingUnit
{
    private const float Speed = 45f;

    /// <summary>From his feet to the camera, if he is to stand where the bubble's left tail points.</summary>
    private static readonly Vector3 s_Framing = new(1f, 1.7f, -18f);

    public ValueInput<ShipHubController.ShipCharacters> Character { get; } = new("Character", ShipHubController.ShipCharacters.Zimbler);

    /// <summary>The side of the picture on which he stands.</summary>
    public ValueOutput<NarrativePopup.Position> Side => field ??= new("Side", () => StandsRight ? NarrativePopup.Position.Right : NarrativePopup.Position.Left);

    private bool StandsRight => Ship.GetCharacter(Character.Value)?.CurrentOffset > ShipHubController.RoomOffsets.Centre;

    protected override void Begin(Action goOn) => With(this.Needs(Ship.GetShipRoomForCharacter(Character.Value), "He is in no room."), goOn, room =>
    {
        float x = -Ship.GetRoomOffset(room.Transform.Position.X, Ship.GetCharacter(Character.Value)!.CurrentOffset);
        Ship.SelectRoom(room);
        Ship.MoveCameraTo(new Vector3(x, room.Transform.Position.Y, 0f) + s_Framing.WithX(StandsRight ? -s_Framing.X : s_Framing.X), -1f, true, goOn, Speed);
    });
}
