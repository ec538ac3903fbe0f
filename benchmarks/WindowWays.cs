using System.Diagnostics;
using Desktop;
using Raylib_cs;
using Tests;

namespace Benchmarks;

/// <summary>
/// The two ways on which a player waits, in a real window and in real time: from his click on a level to the first hop, and from his
/// click in the summary to a ship that is all his. Beside each stands how long its animations take alone: the same way on a clock
/// that stands still while anything is loaded, collected or drawn.
/// </summary>
internal sealed class WindowWays : ShipTest
{
    public const string Argument = "--ways";

    private const int Rounds = 4;
    private const double PictureSeconds = 1.0 / 60;

    private readonly ClockWithPauses m_Clock;
    private readonly Action? m_Draw;

    private WindowWays(Action? draw) => (m_Clock, m_Draw) = (new ClockWithPauses(Clock), draw);

    public static void Measure()
    {
        (double Down, double Up)[] animations = Walk(null);
        using var window = new Window((1280, 720), paced: true);
        using var display = new Display();
        using var sound = new SoundOutput();
        display.Attach();
        World.OnReset(display.Attach);
        CodeWarmer.Start(typeof(World).Assembly, typeof(PlayerController).Assembly, typeof(Display).Assembly);
        (double Down, double Up)[] ways = Walk(() =>
        {
            display.Draw();
            sound.Follow();
        });
        Report("From the click on a level to the first hop", way => way.Down);
        Report("From the click in the summary to the ship", way => way.Up);

        void Report(string name, Func<(double Down, double Up), double> way) => Console.WriteLine(
            $"{name}: {string.Join(", ", ways.Select(way).Select(seconds => $"{seconds:0.000}"))} s, its animations {animations.Average(way):0.000} s");
    }

    protected override void StepWorld()
    {
        if (m_Clock.Runs)
        {
            Raylib.BeginDrawing();
            World.StepToPicture(m_Draw!);
            Raylib.EndDrawing();
        }
        else
        {
            m_Clock.Skip(PictureSeconds);
            World.StepToPicture(() => { });
        }
    }

    private static (double Down, double Up)[] Walk(Action? draw)
    {
        using var game = new WindowWays(draw);
        return game.Play();
    }

    private (double Down, double Up)[] Play()
    {
        ((MemoryDevice)World.Doors.Device).MemoryMegabytes = 0;
        Board(Save.HalfPlayed, () =>
        {
            // The map opens at the first level again, which is short.
            MarkPlayed(4);
            (World.Doors.Clock, m_Clock.Runs) = (m_Clock, m_Draw != null);
            (World.Doors.Workshop, World.Doors.CollectsBehindCovers) = (m_Draw != null ? new Workshop() : null, true);
        });
        return [.. Enumerable.Range(0, Rounds).Select(_ => GoRound())];
    }

    private (double Down, double Up) GoRound()
    {
        Player.Wait(3f);
        Player.GoDown();
        double down = TimeUntil(() => Hero.GameRunning);

        // The level would take long in real time, and nobody measures it.
        m_Clock.Runs = false;
        Player.PlayToFinish();
        Player.Wait(3f);
        m_Clock.Runs = m_Draw != null;
        Player.WaitUntil(() => Player.CanClick("Go On"));
        Player.Click("Go On");
        return (down, TimeUntil(() => Hub != null && IsFree));
    }

    private double TimeUntil(Func<bool> condition)
    {
        double start = m_Clock.Seconds;
        Player.WaitUntil(condition);
        return m_Clock.Seconds - start;
    }

    /// <summary>Runs by itself or moves on when told. The date is the test's.</summary>
    private sealed class ClockWithPauses(ManualClock calendar) : IClock
    {
        private readonly Stopwatch m_Watch = new();
        private double m_Skipped;

        public bool Runs
        {
            get => m_Watch.IsRunning;
            set => (value ? (Action)m_Watch.Start : m_Watch.Stop)();
        }

        public double Seconds => m_Skipped + m_Watch.Elapsed.TotalSeconds;

        public DateTime UtcNow => calendar.UtcNow;

        public TimeZoneInfo Zone => calendar.Zone;

        public void Skip(double seconds) => m_Skipped += seconds;
    }
}
