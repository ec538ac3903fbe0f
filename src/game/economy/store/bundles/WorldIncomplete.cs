namespace Zimbler.Economy;

/// <summary>The planet still has levels to finish.</summary>
public sealed class WorldIncomplete : PlanetStoreCondition;
