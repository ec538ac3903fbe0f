namespace Zimbler.Level;

/// <summary>The kind of coin rings.</summary>
public sealed class PickupCoinRing : QzPickupDefinition;
