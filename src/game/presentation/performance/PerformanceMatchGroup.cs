namespace Zimbler.Presentation;

/// <summary>One rung of the ladder of a <see cref="PerformanceDetector"/>.</summary>
public sealed class PerformanceMatchGroup
{
    /// <summary>Megabytes. A device with more climbs past this rung.</summary>
    public int RAMLimit;
}
