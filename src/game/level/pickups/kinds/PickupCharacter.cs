namespace Zimbler.Level;

/// <summary>The kind of the crew.</summary>
public sealed class PickupCharacter : QzPickupDefinition;
