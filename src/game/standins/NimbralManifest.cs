namespace Zimbler.StandIns;

/// <summary>The list of bundles on a server. It is empty: everything is shipped with the game.</summary>
public sealed class NimbralManifest;
