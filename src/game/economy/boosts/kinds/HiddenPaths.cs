namespace Zimbler.Economy;

/// <summary>Names what a <see cref="BoostTriggerEvent"/> before a hidden path looks for in the hero's outfit.</summary>
public sealed class HiddenPaths : BoostBase;
