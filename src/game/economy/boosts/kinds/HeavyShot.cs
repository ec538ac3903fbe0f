namespace Zimbler.Economy;

/// <summary>Names an outfit's big shot. The outfit itself picks the projectile.</summary>
public sealed class HeavyShot : BoostBase;
