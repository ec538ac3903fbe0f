namespace Zimbler.Level;

/// <summary>Marks an enemy as tough, for whoever reads the level. Nothing asks for it.</summary>
public sealed class EnemyResistant : Component;
