namespace Zimbler.Level;

/// <summary>A kind of enemy.</summary>
public sealed class EnemyDetails : ObjectDetails;
