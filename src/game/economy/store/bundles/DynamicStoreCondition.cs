namespace Zimbler.Economy;

/// <summary>Something that must hold for a timed bundle to be offered.</summary>
public abstract class DynamicStoreCondition;
