namespace Zimbler.Level;

/// <summary>The kind of glow-worms in a jar. Each lights the hero's way for some seconds.</summary>
public sealed class PickupGlowWorm : QzPickupDefinition;
