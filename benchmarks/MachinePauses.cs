using System.Text.RegularExpressions;

namespace Benchmarks;

/// <summary>
/// Tells when the machine took a core away from everybody, as the host of a virtual one does now and then for 5 to 30 ms: then the
/// core's own timers go off late. The kernel notes them, so that nothing more runs beside the program that is measured.
/// </summary>
internal sealed partial class MachinePauses : IDisposable
{
    private const string Recorder = "/sys/kernel/tracing/instances/pauses";
    private const int KilobytesForEachCore = 16 * 1024;

    // On a core that nobody holds up they are late by less than 0.1 ms.
    private static readonly TimeSpan s_Late = TimeSpan.FromMilliseconds(1);

    private readonly bool m_Records;
    private (long From, long To)[]? m_Pauses;

    public MachinePauses()
    {
        try
        {
            Directory.CreateDirectory(Recorder);
            Set("buffer_size_kb", KilobytesForEachCore);
            Set("events/timer/hrtimer_start/enable", 1);
            Set("events/timer/hrtimer_expire_entry/enable", 1);
            m_Records = true;
        }
        catch (Exception problem) when (problem is IOException or UnauthorizedAccessException)
        {
            Console.WriteLine($"The machine's own pauses can't be told from those of the game; Linux tells them to the superuser. ({problem.Message})");
        }
    }

    /// <summary>Between two timestamps of the <see cref="System.Diagnostics.Stopwatch"/>, whose clock is also that of the timers. Ends the recording.</summary>
    public bool Any(long from, long to) => (m_Pauses ??= m_Records ? [.. LateTimers()] : []).Any(pause => pause.From < to && pause.To > from);

    public void Dispose()
    {
        if (m_Records)
        {
            Directory.Delete(Recorder);
        }
    }

    private static void Set(string setting, int value) => File.WriteAllText(Path.Combine(Recorder, setting), value.ToString());

    [GeneratedRegex(@"hrtimer=(?<timer>\S+) function=\S+ (expires=(?<due>\d+)|now=(?<now>\d+))")]
    private static partial Regex Timer();

    private static IEnumerable<(long Due, long Now)> LateTimers()
    {
        Set("tracing_on", 0);
        Dictionary<string, long> due = [];
        foreach (string line in File.ReadLines(Path.Combine(Recorder, "trace")))
        {
            Match note = Timer().Match(line);
            string timer = note.Groups["timer"].Value;
            if (note.Groups["due"] is { Success: true } next)
            {
                due[timer] = long.Parse(next.Value);
            }
            else if (note.Success && due.TryGetValue(timer, out long expected) && long.Parse(note.Groups["now"].Value) is long now
                && now - expected > s_Late.TotalNanoseconds)
            {
                yield return (expected, now);
            }
        }
    }
}
