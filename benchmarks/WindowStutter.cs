using System.Diagnostics;
using System.Runtime;
using Desktop;
using Raylib_cs;
using Tests;

namespace Benchmarks;

/// <summary>Plays a whole level with a death in it in the real window, and holds the longest frames outside the fades against the median.</summary>
internal static class WindowStutter
{
    public const string Argument = "--stutter";

    private const int RowOfDeath = 20;

    public static void Measure() => WindowedLevel.Play("1280x720", session =>
    {
        Raylib.SetTargetFPS(0);
        PlayerController hero = WindowedLevel.WaitForTheHero(session);
        var player = new SimulatedPlayer { Collects = false };
        List<Frame> frames = [];
        bool hasDied = false;
        while (UIManager.Instance.TopPanel is not LevelSummaryPanel)
        {
            hasDied |= hero.PlayerState == PlayerController.eState.Damaged;
            if (hasDied || GeneratedTrackManager.Instance.RowCurrentIndex < RowOfDeath)
            {
                player.Steer();
            }
            else
            {
                // He still holds the button, and drags the hero off the track.
                InputFeed.PointerMoved(0, new Vector2(0f, Input.MousePosition.Y));
            }

            Frame frame = Timed(session);
            if (!UIManager.Instance.IsFading)
            {
                frames.Add(frame);
            }
        }

        Report([.. frames.OrderByDescending(frame => frame.Length)], hasDied);
    });

    private static Frame Timed(Session session)
    {
        (long start, TimeSpan compiled, TimeSpan collected) = (Stopwatch.GetTimestamp(), JitInfo.GetCompilationTime(true), GC.GetTotalPauseDuration());
        session.Frame();
        return new Frame(
            Stopwatch.GetElapsedTime(start), JitInfo.GetCompilationTime(true) - compiled, GC.GetTotalPauseDuration() - collected,
            GeneratedTrackManager.Instance.RowCurrentIndex, PlayerController.Instance.PlayerState);
    }

    private static void Report(Frame[] longestFirst, bool hasDied)
    {
        TimeSpan median = longestFirst[longestFirst.Length / 2].Length;
        Console.WriteLine($"{longestFirst.Length} frames {(hasDied ? "with a death" : "WITHOUT a death")}, median {median.TotalMilliseconds:0.0} ms. The longest:");
        foreach (Frame frame in longestFirst.Take(8))
        {
            Console.WriteLine(
                $"{frame.Length.TotalMilliseconds,7:0.0} ms, {frame.Length / median:0.0} times the median; compiling code {frame.Compiling.TotalMilliseconds:0.0}, "
                + $"collecting {frame.Collecting.TotalMilliseconds:0.0}; row {frame.Row}, {frame.Hero}");
        }
    }

    private readonly record struct Frame(TimeSpan Length, TimeSpan Compiling, TimeSpan Collecting, int Row, PlayerController.eState Hero);
}
