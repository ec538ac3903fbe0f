using System.Diagnostics;
using System.Runtime;
using System.Runtime.InteropServices;
using System.Text.Json;
using System.Text.Json.Serialization;
using Desktop;
using Raylib_cs;
using Tests;

namespace Benchmarks;

/// <summary>
/// Goes the whole road in a real window and at the game's own pace: ship, map, descent, a level with a death in it, finish, summary
/// and back. For each stretch it holds the longest frames outside the fades against the median, and tells what happened in them.
/// Frames in which the machine itself took a core away are counted apart.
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
        List<(Frame Frame, bool Paused)> frames = [];
        for (int i = 0; i < Walks; i++)
        {
            using var pauses = new MachinePauses();
            GameProcess.ToItsEnd(Process.Start(Environment.ProcessPath!, [Argument, file]));
            frames.AddRange(JsonSerializer.Deserialize<Frame[]>(File.ReadAllText(file))!.Select(frame => (frame, pauses.Any(frame.Start, frame.End))));
        }

        File.Delete(file);
        foreach (var stretch in frames.GroupBy(frame => frame.Frame.Stretch))
        {
            Report(stretch.Key, stretch.ToLookup(frame => frame.Paused, frame => frame.Frame));
        }
    }

    /// <summary>Once, in a process of its own, as only the first time shows what a first time costs.</summary>
    public static void Walk(string file)
    {
        using var window = new Window((1280, 720), paced: true);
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
        World.StepToPicture(() =>
        {
            game = Stopwatch.GetElapsedTime(start);
            m_Display.Draw();
        });
        m_Sound.Follow();
        Raylib.EndDrawing();
        if (m_Stretch != "" && UIManager.Instance is { IsFading: false, TopPanel: not WipeTransition } && InitialLoadingScreen.Instance == null)
        {
            string stretch = PlanetMenuController.Instance is { IsOpen: true } ? "map"
                : m_Stretch == "descent" && Game is { state: GameController.State.MainMenu } ? "ship" : m_Stretch;
            m_Frames.Add(new Frame(
                stretch, start, Stopwatch.GetTimestamp(), (ThreadTime() - worked).TotalMilliseconds, game.TotalMilliseconds,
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

        // The map opens at the first level again, which is short.
        Board(Save.HalfPlayed, () => MarkPlayed(4));
        (m_Draws, World.Doors.Workshop, World.Doors.CollectsBehindCovers) = (true, new Workshop(), true);
        Player.Quit();
        Follow("ship", () =>
        {
            Player.Boot();
            Player.Wait(3f);
        });
        Follow("shop", () =>
        {
            Player.Open<ShopMain>();
            Player.Wait(3f);
            Player.Press(Key.Escape);
            Player.WaitUntil(() => IsFree);
        });
        Follow("missions", () =>
        {
            Player.OpenMap();
            Player.Click("Quest Corner/Quests");
            Player.Wait(3f);
            while (PlanetMenuController.Instance is { IsOpen: true })
            {
                Player.Press(Key.Escape);
                Player.Wait(1f);
            }

            Player.WaitUntil(() => IsFree);
        });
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

    private static void Report(string stretch, ILookup<bool, Frame> byPause)
    {
        Frame[] frames = [.. byPause[false].OrderByDescending(frame => frame.Length)];
        double median = frames[frames.Length / 2].Length;
        Console.WriteLine($"{stretch}: {frames.Length} frames, median {median:0.0} ms, longest {frames[0].Length:0.0} ms or {frames[0].Length / median:0.00} times that. The longest:");
        foreach (Frame frame in frames.Take(Shown))
        {
            Console.WriteLine(
                $"{frame.Length,7:0.0} ms, of which this thread worked {frame.Work:0.0}: game {frame.Game:0.0}, "
                + $"compiling code {frame.Compiling:0.0}, collecting {frame.Collecting:0.0}; {frame.Panel}");
        }

        if (byPause[true].Any())
        {
            Console.WriteLine($"{byPause[true].Max(frame => frame.Length),7:0.0} ms was the longest of {byPause[true].Count()} frames in which the machine took a core away.");
        }
    }

    /// <summary>The times of its start and end are the stopwatch's; all else is milliseconds.</summary>
    private readonly record struct Frame(
        string Stretch, long Start, long End, double Work, double Game, double Compiling, double Collecting, string Panel)
    {
        [JsonIgnore] public double Length => Stopwatch.GetElapsedTime(Start, End).TotalMilliseconds;
    }
}
