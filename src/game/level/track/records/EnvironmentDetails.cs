namespace Zimbler.Level;

/// <summary>A large piece of the landscape.</summary>
public sealed class EnvironmentDetails : ObjectDetails;
