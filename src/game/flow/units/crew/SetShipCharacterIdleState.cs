/*
 * Sets a character's idle state through the hub and goes on at once, unlike SetShipCharacterState,
 * which waits until the character is done.
 */
using static Zimbler.Flow.Units.Stage;

namespace Zimbler.Flow.Units;

public sealed class SetShipCharacterIdleState : ActionUnit
{
    public ValueInput<ShipCharacter.IdleStates> State { get; } = new("State");

    public ValueInput<ShipHubController.ShipCharacters> Character { get; } = new("Character", ShipHubController.ShipCharacters.Zimbler);

    protected override void Act() => Ship.SetCharacterIdleState(Character.Value, State.Value);
}
