using System.Collections.Concurrent;
using System.Diagnostics;
using System.Runtime.InteropServices;

namespace Benchmarks;

/// <summary>
/// Notes when the machine takes a core away from everybody, as the host of a virtual one does now and then for 5 to 30 ms. A thread on
/// each core, which goes before all others, sleeps for a few milliseconds again and again: when it wakes late, the core was gone.
/// Keep it out of the program that is measured, for collections would stop it.
/// </summary>
internal sealed class MachinePauses : IDisposable
{
    private const int FirstInFirstOut = 1;
    private const int Priority = 80;

    // Each time it holds up whoever works on that core, so it is not done more often than needed.
    private static readonly TimeSpan s_Sleep = TimeSpan.FromMilliseconds(5), s_Late = TimeSpan.FromMilliseconds(2);

    private readonly ConcurrentBag<(long From, long To)> m_Pauses = [];
    private volatile bool m_Ended;

    public MachinePauses()
    {
        for (int core = 0; core < Environment.ProcessorCount; core++)
        {
            int own = core;
            new Thread(() => Watch(own)) { IsBackground = true }.Start();
        }
    }

    /// <summary>Between two timestamps of the <see cref="Stopwatch"/>.</summary>
    public bool Any(long from, long to) => m_Pauses.Any(pause => pause.From < to && pause.To > from);

    public void Dispose() => m_Ended = true;

    [DllImport("libc", EntryPoint = "sched_setaffinity")]
    private static extern int SetCores(int thread, nint size, in ulong cores);

    [DllImport("libc", EntryPoint = "sched_setscheduler")]
    private static extern int SetScheduler(int thread, int policy, in int priority);

    private void Watch(int core)
    {
        if (SetCores(0, sizeof(ulong), 1ul << core) != 0 || SetScheduler(0, FirstInFirstOut, Priority) != 0)
        {
            Console.WriteLine("Only the superuser can tell the machine's own pauses from those of the game.");
            return;
        }

        while (!m_Ended)
        {
            long start = Stopwatch.GetTimestamp();
            Thread.Sleep(s_Sleep);
            if (Stopwatch.GetElapsedTime(start) > s_Sleep + s_Late)
            {
                m_Pauses.Add((start + (long)(s_Sleep.TotalSeconds * Stopwatch.Frequency), Stopwatch.GetTimestamp()));
            }
        }
    }
}
