namespace Zimbler.Player;

/// <summary>An outfit's shot that is lobbed and goes off with a bang.</summary>
public sealed class ProjectileBomb : ProjectileBase;
