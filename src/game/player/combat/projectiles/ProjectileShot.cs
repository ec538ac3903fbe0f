namespace Zimbler.Player;

/// <summary>The hero's own shot.</summary>
public sealed class ProjectileShot : ProjectileBase;
