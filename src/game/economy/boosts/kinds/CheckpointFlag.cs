namespace Zimbler.Economy;

/// <summary>Does nothing and is never offered; the screen before a level switches it off with the others.</summary>
public sealed class CheckpointFlag : BoostBase;
