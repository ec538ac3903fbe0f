using static Zimbler.Flow.Units.Stage;

namespace Zimbler.Flow.Units;

/// <summary>Moves the camera close to one of the crew, with room for a bubble below him. It ends like <see cref="FocusOnRoom"/>.</summary>
public sealed class FocusOnCharacter : WaitingUnit
{
    private const float Speed = 45f;
    private const float Distance = 18f;

    /// <summary>So far from the picture's middle he stands clear of the name on the bubble.</summary>
    private const float Aside = 1f;

    /// <summary>As a share of the picture's height, so that his feet are just above the bubble in a wide window and in a tall one.</summary>
    private const float FeetBelowMiddle = 0.18f;

    public ValueInput<ShipHubController.ShipCharacters> Character { get; } = new("Character", ShipHubController.ShipCharacters.Zimbler);

    /// <summary>The side of the picture on which he stands.</summary>
    public ValueOutput<NarrativePopup.Position> Side =>
        field ??= new("Side", () => StandsRight ? NarrativePopup.Position.Right : NarrativePopup.Position.Left);

    private bool StandsRight => Ship.GetCharacter(Character.Value)?.CurrentOffset > ShipHubController.RoomOffsets.Centre;

    protected override void Begin(Action goOn) => With(this.Needs(Ship.GetShipRoomForCharacter(Character.Value), "He is in no room."), goOn, room =>
    {
        float x = -Ship.GetRoomOffset(room.Transform.Position.X, Ship.GetCharacter(Character.Value)!.CurrentOffset);
        float pictureHeight = 2f * Distance / Ship.ShipCamera.Projection.M22;
        var eye = new Vector3(x + (StandsRight ? -Aside : Aside), room.Transform.Position.Y + (FeetBelowMiddle * pictureHeight), -Distance);
        Ship.SelectRoom(room);
        Ship.MoveCameraTo(eye, -1f, true, goOn, Speed);
    });
}
