using System.Diagnostics;
using System.Runtime;
using System.Runtime.InteropServices;
using System.Text.Json;
using Desktop;
using Raylib_cs;
using Tests;

namespace Benchmarks;

/// <summary>
/// Goes the whole road in a real window: ship, map, descent, a level with a death in it, finish, summary and back. For each
/// stretch it holds the longest frames outside the fades against the median, and tells what happened in them.
/// The road has the same frames each time, so it is gone three times, and of each frame the middle one counts: what the machine
/// did beside the game hits another frame each time.
/// </summary>
internal sealed class WindowStutter : ShipTest
{
    public const string Argument = "--stutter";

    private const int Walks = 3;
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
        string file = Path.GetTempFileName();
        List<Frame[]> walks = [];
        while (walks.Count < Walks)
        {
            GameProcess.ToItsEnd(Process.Start(Environment.ProcessPath!, [Argument, file]));
            walks.Add(JsonSerializer.Deserialize<Frame[]>(File.ReadAllText(file))!);
        }

        File.Delete(file);
        Report(walks);
        Console.WriteLine(BareFrames.Measure(walks[0].Length));
    }

    /// <summary>Once, in a process of its own, as only the first time shows what a first time costs.</summary>
    public static void Walk(string file)
    {
        using var window = new Window((1280, 720), paced: false);
        using var display = new Display();
        display.Attach();
        CodeWarmer.Start(typeof(World).Assembly, typeof(PlayerController).Assembly, typeof(Display).Assembly);
        World.OnReset(display.Attach);
        using var game = new WindowStutter(display);
        game.Play();
        File.WriteAllText(file, JsonSerializer.Serialize(game.m_Frames));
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
                stretch, Stopwatch.GetElapsedTime(start).TotalMilliseconds, (ThreadTime() - worked).TotalMilliseconds, game.TotalMilliseconds,
                (JitInfo.GetCompilationTime(true) - compiled).TotalMilliseconds, (GC.GetTotalPauseDuration() - collected).TotalMilliseconds,
                UIManager.Instance.TopPanel is { } panel ? panel.GetType().Name : ""));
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

    private static void Report(List<Frame[]> walks)
    {
        var middle = walks[0].Select((_, i) => walks.Select(walk => walk[i]).OrderBy(frame => frame.Length).ElementAt(Walks / 2)).ToLookup(frame => frame.Stretch);
        var lengths = walks.SelectMany(walk => walk).ToLookup(frame => frame.Stretch, frame => frame.Length);
        foreach (IGrouping<string, Frame> stretch in middle)
        {
            (Frame Frame, int Number)[] frames = [.. stretch.Select((frame, i) => (frame, i)).OrderByDescending(entry => entry.frame.Length)];
            double median = frames[frames.Length / 2].Frame.Length;
            double most = frames[0].Frame.Length;
            Console.WriteLine(
                $"{stretch.Key}: {frames.Length} frames, median {median:0.0} ms, longest {most:0.0} ms or {most / median:0.00} times that; "
                + $"in a single walk {lengths[stretch.Key].Max():0.0} ms, and {lengths[stretch.Key].Count(length => length > 2 * median)} above twice the median. The longest:");
            foreach ((Frame frame, int number) in frames.Take(Shown))
            {
                Console.WriteLine(
                    $"{frame.Length,7:0.0} ms, frame {number}, of which this thread worked {frame.Work:0.0}: game {frame.Game:0.0}, "
                    + $"compiling code {frame.Compiling:0.0}, collecting {frame.Collecting:0.0}; {frame.Panel}");
            }
        }
    }

    /// <summary>All numbers are milliseconds.</summary>
    private readonly record struct Frame(
        string Stretch, double Length, double Work, double Game, double Compiling, double Collecting, string Panel);
}
