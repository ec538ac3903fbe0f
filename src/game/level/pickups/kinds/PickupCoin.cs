namespace Zimbler.Level;

/// <summary>The kind of coins.</summary>
public sealed class PickupCoin : QzPickupDefinition;
