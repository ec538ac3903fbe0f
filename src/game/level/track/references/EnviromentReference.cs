namespace Zimbler.Level;

/// <summary>The placeholder of an <see cref="EnvironmentDetails"/> record.</summary>
public sealed class EnviromentReference : ObjectReference;
