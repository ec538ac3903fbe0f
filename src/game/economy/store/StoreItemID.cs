namespace Zimbler.Economy;

/// <summary>Identifies one store item.</summary>
public sealed class StoreItemID : IDAsset;
