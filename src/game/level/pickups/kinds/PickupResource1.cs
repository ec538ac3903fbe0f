namespace Zimbler.Level;

/// <summary>The kind of moss.</summary>
public sealed class PickupResource1 : QzPickupDefinition;
