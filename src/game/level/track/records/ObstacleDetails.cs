namespace Zimbler.Level;

/// <summary>Something in the way.</summary>
public sealed class ObstacleDetails : ObjectDetails;
