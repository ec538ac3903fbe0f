namespace Zimbler.Player;

/// <summary>Marks the part of the screen on which presses shoot.</summary>
public sealed class ShootingPanel : Component;
