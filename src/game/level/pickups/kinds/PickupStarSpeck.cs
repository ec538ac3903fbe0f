namespace Zimbler.Level;

/// <summary>The kind of star specks.</summary>
public sealed class PickupStarSpeck : QzPickupDefinition;
