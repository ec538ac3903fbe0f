namespace Zimbler.StandIns;

/// <summary>Stands in for the slow motion of pickups: time keeps its pace.</summary>
public sealed class TimeSlower : Component;
