namespace Zimbler.Player;

/// <summary>One note of the Sonic Bugle's volley.</summary>
public sealed class ProjectileSonicBugle : ProjectileBase;
