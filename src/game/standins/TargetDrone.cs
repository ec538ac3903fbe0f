namespace Zimbler.StandIns;

/// <summary>Stands in for the boost that makes every lock ripe from the start.</summary>
public sealed class TargetDrone : BoostBase;
