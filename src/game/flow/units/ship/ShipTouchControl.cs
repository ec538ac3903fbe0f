/*
 * Allows or prevents touch input on the ship, as the inherited AllowInput says.
 */
namespace Zimbler.Flow.Units;

public sealed class ShipTouchControl() : ShipInputSwitch(hub => hub.AllowTouchInput(), hub => hub.PreventTouchInput());
