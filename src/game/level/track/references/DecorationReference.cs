namespace Zimbler.Level;

/// <summary>The placeholder of a <see cref="DecorationDetails"/> record.</summary>
public sealed class DecorationReference : ObjectReference;
