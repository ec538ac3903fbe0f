namespace Zimbler.StandIns;

/// <summary>Stands in for the way into the developer console's log, which without a console is the engine's.</summary>
public sealed class ArbiscopeLogHandler : PlatformLogHandler;
