namespace Zimbler.Flow.Units;

/// <summary>Sends one of the crew to a place in a room, without waiting for him.</summary>
public abstract class CharacterPlacement : ActionUnit
{
    public ValueInput<RoomID?> Room { get; } = new("Room");

    public ValueInput<ShipHubController.RoomOffsets> Offset { get; } = new("Offset", ShipHubController.RoomOffsets.Centre);

    public ValueInput<ShipHubController.CharacterFacing> Facing { get; } = new("Facing", ShipHubController.CharacterFacing.Right);

    public ValueInput<ShipHubController.ShipCharacters> Character { get; } = new("Character", ShipHubController.ShipCharacters.Zimbler);
}
