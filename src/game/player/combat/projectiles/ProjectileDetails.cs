namespace Zimbler.Player;

/// <summary>Marks an object as the description of a shot. Nothing in the game uses it.</summary>
public sealed class ProjectileDetails : Component;
