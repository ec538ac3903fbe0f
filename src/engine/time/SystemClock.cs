/*
 * Counts seconds from a stopwatch timestamp taken at construction, so setting the machine's date
 * does not shift them.
 */
using System.Diagnostics;

namespace Engine;

/// <summary>The machine's own clock.</summary>
public sealed class SystemClock : IClock
{
    private readonly long m_Start = Stopwatch.GetTimestamp();

    public double Seconds => Stopwatch.GetElapsedTime(m_Start).TotalSeconds;

    public DateTime UtcNow => DateTime.UtcNow;

    public TimeZoneInfo Zone => TimeZoneInfo.Local;
}
