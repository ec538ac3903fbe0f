/*
 * Switches a character on or off through the hub. With its defaults it switches Zimbler on, so
 * hiding somebody needs Active set to false.
 */
using static Zimbler.Flow.Units.Stage;

namespace Zimbler.Flow.Units;

public sealed class ToggleShipCharacter : ActionUnit
{
    public ValueInput<bool> Active { get; } = new("Active", true);

    public ValueInput<ShipHubController.ShipCharacters> Character { get; } = new("Character", ShipHubController.ShipCharacters.Zimbler);

    protected override void Act() => Ship.ToggleCharacter(Character.Value, Active.Value);
}
