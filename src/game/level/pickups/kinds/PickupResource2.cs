namespace Zimbler.Level;

/// <summary>The kind of glass.</summary>
public sealed class PickupResource2 : QzPickupDefinition;
