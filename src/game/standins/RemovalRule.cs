namespace Zimbler.StandIns;

/// <summary>Switches objects off by time of day or quality. No level has one yet.</summary>
public abstract class RemovalRule : Component;
