namespace Zimbler.Loading;

/// <summary>Lends its object's life to the routines of jobs.</summary>
internal sealed class JobHost : Component;
