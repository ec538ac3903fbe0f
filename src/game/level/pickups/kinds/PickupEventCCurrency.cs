namespace Zimbler.Level;

/// <summary>The kind of jelly drops.</summary>
public sealed class PickupEventCCurrency : QzPickupDefinition;
