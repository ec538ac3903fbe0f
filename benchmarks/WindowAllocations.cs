using Desktop;
using Raylib_cs;
using Tests;

namespace Benchmarks;

/// <summary>
/// Plays the first level in the real window and counts the frames that allocate, beside the frames of an empty window.
/// A mean would hide the answer: a few large first times look like a little in every frame.
/// </summary>
internal static class WindowAllocations
{
    public const string Argument = "--allocations";

    private const int BareFrames = 120;

    public static void Measure() => WindowedLevel.Play("320x240", session =>
    {
        Report("Empty window", [.. Enumerable.Range(0, BareFrames).Select(_ => BytesOf(DrawNothing))]);
        PlayLevel(session);
    });

    private static void PlayLevel(Session session)
    {
        WindowedLevel.WaitForTheHero(session);
        var player = new SimulatedPlayer { Collects = false };
        List<long> quiet = [], eventful = [];
        while (PlayerController.Instance.GameRunning)
        {
            player.Steer();
            int row = GeneratedTrackManager.Instance.RowCurrentIndex;
            long bytes = BytesOf(session.Frame);
            (row != GeneratedTrackManager.Instance.RowCurrentIndex || Input.WentDown(Key.MouseLeft) ? eventful : quiet).Add(bytes);
        }

        Report("Level, in flight", quiet);
        Report("Level, landing or press", eventful);
    }

    private static void DrawNothing()
    {
        Raylib.BeginDrawing();
        Raylib.ClearBackground(Color.Black);
        Raylib.EndDrawing();
    }

    private static long BytesOf(Action frame)
    {
        long before = GC.GetAllocatedBytesForCurrentThread();
        frame();
        return GC.GetAllocatedBytesForCurrentThread() - before;
    }

    private static void Report(string what, List<long> frames) =>
        Console.WriteLine($"{what,-24}{frames.Count(bytes => bytes > 0),5} of {frames.Count,5} frames allocate, {frames.Sum(),8} bytes in all");
}
