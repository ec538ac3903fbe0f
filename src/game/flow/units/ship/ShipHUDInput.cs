/*
 * Allows or prevents input to the ship's HUD, as the inherited AllowInput says.
 */
namespace Zimbler.Flow.Units;

public sealed class ShipHUDInput() : ShipInputSwitch(hub => hub.AllowShipHUDInput(), hub => hub.PreventShipHUDInput());
