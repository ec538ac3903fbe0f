namespace Zimbler.Level;

/// <summary>The kind of secret routes.</summary>
public sealed class PickupSecretRoute : QzPickupDefinition;
