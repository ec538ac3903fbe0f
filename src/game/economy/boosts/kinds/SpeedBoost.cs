namespace Zimbler.Economy;

/// <summary>Starts a level with the speed meter raised.</summary>
public sealed class SpeedBoost : BoostBase;
