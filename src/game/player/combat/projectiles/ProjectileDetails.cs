namespace Zimbler.Player;

/// <summary>Marks an object as the description of a shot.</summary>
public sealed class ProjectileDetails : Component;
