using System.Diagnostics;

namespace Benchmarks;

/// <summary>
/// Frames without a game: one thread hands small pieces of work to all other cores and waits for them, as drawing without a
/// graphics card does. What is long among these the machine made long.
/// </summary>
internal static class BareFrames
{
    private const int PiecesInFrame = 5;

    public static string Measure(int count)
    {
        using var together = new Barrier(Environment.ProcessorCount - 1);
        for (int i = 1; i < together.ParticipantCount; i++)
        {
            new Thread(() => WorkAlong(together, count)) { IsBackground = true }.Start();
        }

        double[] lengths = new double[count];
        for (int i = 0; i < count; i++)
        {
            long start = Stopwatch.GetTimestamp();
            WorkAlong(together, 1);
            lengths[i] = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        }

        Array.Sort(lengths);
        double median = lengths[count / 2];
        return $"The machine alone: {count} frames, median {median:0.0} ms, longest in a single walk {lengths[^1]:0.0} ms or {lengths[^1] / median:0.00} times that.";
    }

    private static void WorkAlong(Barrier together, int frames)
    {
        for (int piece = 0; piece < frames * PiecesInFrame; piece++)
        {
            together.SignalAndWait();
            long start = Stopwatch.GetTimestamp();
            while (Stopwatch.GetElapsedTime(start).TotalMilliseconds < 2)
            {
            }
        }
    }
}
