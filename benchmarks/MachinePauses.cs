using System.Text.RegularExpressions;

namespace Benchmarks;

/// <summary>
/// Tells when the machine took a core away from everybody, as the host of a virtual one does now and then for 5 to 30 ms. Then the
/// core's own timers go off late, and a core that has nothing to do begins late with the work that it is woken for. The kernel
/// notes both, so that nothing more runs beside the program that is measured.
/// </summary>
internal sealed partial class MachinePauses : IDisposable
{
    private const string Recorder = "/sys/kernel/tracing/instances/pauses";

    // Enough for two minutes of the game.
    private const int KilobytesForEachCore = 32 * 1024;

    // On a core that nobody holds up they are late by less than 0.1 ms.
    private static readonly TimeSpan s_Late = TimeSpan.FromMilliseconds(1);

    private readonly bool m_Records;
    private (long From, long To)[]? m_Pauses;

    public MachinePauses()
    {
        try
        {
            Directory.CreateDirectory(Recorder);
            Set("trace_clock", "mono");
            Set("buffer_size_kb", KilobytesForEachCore);
            Set("events/sched/sched_switch/filter", "prev_pid == 0");
            foreach (string note in (string[])["timer/hrtimer_start", "timer/hrtimer_expire_entry", "sched/sched_waking", "sched/sched_migrate_task", "sched/sched_switch"])
            {
                Set($"events/{note}/enable", 1);
            }

            m_Records = true;
        }
        catch (Exception problem) when (problem is IOException or UnauthorizedAccessException)
        {
            Console.WriteLine($"The machine's own pauses can't be told from those of the game; Linux tells them to the superuser. ({problem.Message})");
        }
    }

    /// <summary>Between two timestamps of the <see cref="System.Diagnostics.Stopwatch"/>, whose clock is also that of the notes. Ends the recording.</summary>
    public bool Any(long from, long to) => (m_Pauses ??= m_Records ? [.. LateStarts()] : []).Any(pause => pause.From < to && pause.To > from);

    public void Dispose()
    {
        if (m_Records)
        {
            Directory.Delete(Recorder);
        }
    }

    private static void Set(string setting, object value) => File.WriteAllText(Path.Combine(Recorder, setting), value.ToString());

    // A timer is set and goes off; a thread is woken or sent to another core, and begins on one that was idle.
    [GeneratedRegex(
        @" (?<second>\d+)\.(?<microsecond>\d{6}): \w+: "
        + @"(hrtimer=(?<what>\S+) function=\S+ (expires=(?<due>\d+)|(?<begins>now)=)|comm=.* pid=(?<what>\d+) |.* (?<begins>next_pid)=(?<what>\d+))")]
    private static partial Regex Note();

    private static IEnumerable<(long Due, long Now)> LateStarts()
    {
        Set("tracing_on", 0);
        Dictionary<string, long> due = [];
        foreach (string line in File.ReadLines(Path.Combine(Recorder, "trace")))
        {
            Match note = Note().Match(line);
            if (!note.Success)
            {
                continue;
            }

            string what = note.Groups["what"].Value;
            long noted = long.Parse(note.Groups["second"].Value + note.Groups["microsecond"].Value) * 1000;
            if (!note.Groups["begins"].Success)
            {
                due[what] = note.Groups["due"] is { Success: true } expires ? long.Parse(expires.Value) : noted;
            }
            else if (due.TryGetValue(what, out long expected) && noted - expected > s_Late.TotalNanoseconds)
            {
                yield return (expected, noted);
            }
        }
    }
}
