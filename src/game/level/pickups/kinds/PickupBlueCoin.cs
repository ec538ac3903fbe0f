namespace Zimbler.Level;

/// <summary>The kind of blue coins.</summary>
public sealed class PickupBlueCoin : QzPickupDefinition;
