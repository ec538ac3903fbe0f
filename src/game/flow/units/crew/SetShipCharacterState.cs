using static Zimbler.Flow.Units.Stage;

namespace Zimbler.Flow.Units;

/// <summary>Lets one of the crew show a feeling, and goes on when he is done.</summary>
public sealed class SetShipCharacterState : WaitingUnit
{
    public ValueInput<ShipCharacter.States> State { get; } = new("State");

    public ValueInput<ShipHubController.ShipCharacters> Character { get; } = new("Character", ShipHubController.ShipCharacters.Zimbler);

    protected override void Begin(Action goOn) =>
        With(this.Needs(Ship.GetCharacter(Character.Value), "He is not on the ship."), goOn, character => character.SetCharacterState(State.Value, goOn));
}
