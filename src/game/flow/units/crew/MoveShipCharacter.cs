/*
 * Passes the inputs of its base class to the hub's MoveCharacter; a room that is not found goes in
 * as null.
 */
using static Zimbler.Flow.Units.Stage;

namespace Zimbler.Flow.Units;

public sealed class MoveShipCharacter : CharacterPlacement
{
    protected override void Act() => Ship.MoveCharacter(Character.Value, Room.Find<ShipRoomBase>(), Offset.Value, Facing.Value, null);
}
