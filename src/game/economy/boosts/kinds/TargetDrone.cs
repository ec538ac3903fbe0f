namespace Zimbler.Economy;

/// <summary>Every lock-on is ripe from the start.</summary>
public sealed class TargetDrone : BoostBase;
