/*
 * Passes the same inputs as MoveShipCharacter, but to PlaceCharacter, and with playEnter fixed to
 * true.
 */
using static Zimbler.Flow.Units.Stage;

namespace Zimbler.Flow.Units;

public sealed class PlaceShipCharacter : CharacterPlacement
{
    protected override void Act() => Ship.PlaceCharacter(Character.Value, Room.Find<ShipRoomBase>(), Offset.Value, Facing.Value, playEnter: true, null);
}
