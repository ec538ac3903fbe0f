namespace Zimbler.Economy;

/// <summary>Identifies one boost.</summary>
public sealed class BoostID : IDAsset;
