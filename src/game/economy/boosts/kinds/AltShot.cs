namespace Zimbler.Economy;

/// <summary>Names an outfit's fast shot. The outfit itself picks the projectile.</summary>
public sealed class AltShot : BoostBase;
