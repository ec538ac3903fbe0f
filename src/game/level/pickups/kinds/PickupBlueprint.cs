namespace Zimbler.Level;

/// <summary>The kind of blueprints.</summary>
public sealed class PickupBlueprint : QzPickupDefinition;
