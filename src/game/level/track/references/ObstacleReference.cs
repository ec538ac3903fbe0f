namespace Zimbler.Level;

/// <summary>The placeholder of an <see cref="ObstacleDetails"/> record.</summary>
public sealed class ObstacleReference : ObjectReference;
