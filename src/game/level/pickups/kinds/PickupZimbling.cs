namespace Zimbler.Level;

/// <summary>The kind of beans.</summary>
public sealed class PickupZimbling : QzPickupDefinition;
