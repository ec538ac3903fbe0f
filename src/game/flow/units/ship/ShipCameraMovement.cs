/*
 * Allows or prevents camera movement on the ship, as the inherited AllowInput says.
 */
namespace Zimbler.Flow.Units;

public sealed class ShipCameraMovement() : ShipInputSwitch(hub => hub.AllowCameraMovement(), hub => hub.PreventCameraMovement());
