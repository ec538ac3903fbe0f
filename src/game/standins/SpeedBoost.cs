namespace Zimbler.StandIns;

/// <summary>Stands in for the boost that starts a level with the speed meter raised.</summary>
public sealed class SpeedBoost : BoostBase;
