namespace Zimbler.Level;

/// <summary>The kind of pearls.</summary>
public sealed class PickupResource3 : QzPickupDefinition;
