namespace Zimbler.Level;

/// <summary>The kind of resources left to chance.</summary>
public sealed class PickupResourceRandom1 : QzPickupDefinition;
