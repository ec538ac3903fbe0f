using System.Diagnostics;
using System.Runtime;
using System.Runtime.InteropServices;
using Desktop;
using Raylib_cs;
using Tests;

namespace Benchmarks;

/// <summary>
/// Goes the whole road in a real window: ship, map, descent, a level with a death in it, finish, summary and back. For each
/// stretch it holds the longest frames outside the fades against the median, and tells what happened in them.
/// </summary>
internal sealed class WindowStutter : ShipTest
{
    public const string Argument = "--stutter";

    private const int RowOfDeath = 12;
    private const int Shown = 3;

    private readonly Display m_Display;
    private readonly SoundOutput m_Sound = new();
    private readonly List<Frame> m_Frames = [];
    private string m_Stretch = "";
    private bool m_Draws;

    private WindowStutter(Display display)
    {
        m_Display = display;
        display.Scene.Smoothing = false;
    }

    public static void Measure()
    {
        using var window = new Window((1280, 720), paced: false);
        using var display = new Display();
        display.Attach();
        CodeWarmer.Start(typeof(World).Assembly, typeof(PlayerController).Assembly, typeof(Display).Assembly);
        World.OnReset(display.Attach);
        using var game = new WindowStutter(display);
        game.Play();
        game.Report();
    }

    public override void Dispose()
    {
        m_Sound.Dispose();
        base.Dispose();
    }

    protected override void StepWorld()
    {
        if (!m_Draws)
        {
            base.StepWorld();
            return;
        }

        TimeSpan worked = ThreadTime();
        (long start, TimeSpan compiled, TimeSpan collected) = (Stopwatch.GetTimestamp(), JitInfo.GetCompilationTime(true), GC.GetTotalPauseDuration());
        TimeSpan game = default;
        Raylib.BeginDrawing();
        World.Step(() =>
        {
            game = Stopwatch.GetElapsedTime(start);
            m_Display.Draw();
        });
        m_Sound.Follow();
        Raylib.EndDrawing();
        if (m_Stretch != "" && UIManager.Instance is { IsFading: false, TopPanel: not WipeTransition } && InitialLoadingScreen.Instance == null)
        {
            string stretch = PlanetMenuController.Instance is { IsOpen: true } ? "map" : m_Stretch;
            m_Frames.Add(new Frame(
                stretch, Time.UnscaledNow, Stopwatch.GetElapsedTime(start), ThreadTime() - worked, game, JitInfo.GetCompilationTime(true) - compiled,
                GC.GetTotalPauseDuration() - collected, UIManager.Instance.TopPanel is { } panel ? panel.GetType().Name : ""));
        }
    }

    /// <summary>What this thread has worked. Unlike the clock it does not count what other programs take.</summary>
    private static TimeSpan ThreadTime()
    {
        const int ThreadClock = 3;
        long[] time = new long[2];
        ClockGetTime(ThreadClock, time);
        return TimeSpan.FromSeconds(time[0]) + TimeSpan.FromMicroseconds(time[1] / 1e3);
    }

    [DllImport("libc", EntryPoint = "clock_gettime")]
    private static extern int ClockGetTime(int clock, [Out] long[] secondsAndNanoseconds);

    private void Play()
    {
        // The cheapest picture hides least.
        ((MemoryDevice)World.Doors.Device).MemoryMegabytes = 0;
        Board(Save.HalfPlayed, () =>
        {
            // The map opens at the first level again, which is short.
            MarkPlayed(4);
            (m_Draws, World.Doors.Workshop) = (true, new Workshop());
        });
        Follow("ship", () => Player.Wait(3f));
        Follow("descent", () =>
        {
            Player.GoDown();
            Player.WaitUntil(() => Hero != null && Hero.GameRunning);
        });
        Follow("level", () => Player.PlayToRow(RowOfDeath));
        Follow("death", () =>
        {
            Player.Die();
            Player.ComeBack();
        });
        Follow("level", Player.PlayToFinish);
        Follow("finish and summary", () => Player.LeaveSummary());
        Follow("back aboard", () =>
        {
            Player.WaitUntil(() => Hub != null && IsFree);
            Player.Wait(3f);
        });
    }

    private void Follow(string stretch, Action play)
    {
        m_Stretch = stretch;
        play();
    }

    private void Report()
    {
        foreach (IGrouping<string, Frame> stretch in m_Frames.GroupBy(frame => frame.Stretch))
        {
            TimeSpan[] lengths = [.. stretch.Select(frame => frame.Length).Order()];
            TimeSpan median = lengths[lengths.Length / 2];
            Console.WriteLine($"{stretch.Key}: {lengths.Length} frames, median {median.TotalMilliseconds:0.0} ms, longest {lengths[^1].TotalMilliseconds:0.0}. That one, and the most work:");
            foreach (Frame frame in stretch.OrderByDescending(frame => frame.Length).Take(1).Union(stretch.OrderByDescending(frame => frame.Work).Take(Shown)))
            {
                Console.WriteLine(
                    $"{frame.Work.TotalMilliseconds,7:0.0} of {frame.Length.TotalMilliseconds:0.0} ms, {frame.Time - stretch.First().Time:0.00} s in: game {frame.Game.TotalMilliseconds:0.0}, "
                    + $"compiling code {frame.Compiling.TotalMilliseconds:0.0}, collecting {frame.Collecting.TotalMilliseconds:0.0}; {frame.Panel}");
            }
        }
    }

    private readonly record struct Frame(
        string Stretch, float Time, TimeSpan Length, TimeSpan Work, TimeSpan Game, TimeSpan Compiling, TimeSpan Collecting, string Panel);
}
