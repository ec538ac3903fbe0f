namespace Zimbler.Player;

/// <summary>Marks the part of the screen on which presses shoot. Nothing in the game uses it.</summary>
public sealed class ShootingPanel : Component;
