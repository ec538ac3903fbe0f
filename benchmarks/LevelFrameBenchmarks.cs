using BenchmarkDotNet.Attributes;
using Tests;
using Zimbler;

namespace Benchmarks;

/// <summary>One frame of the whole game with a full HUD, without drawing, while the hero is steered over 100 rows. The aim is under 0.3 ms.</summary>
[MemoryDiagnoser]
[WarmupCount(8)]
[IterationCount(10)]
public class LevelFrameBenchmarks
{
    private const string Level = "levels/solarsystem01-world1-level0.course";
    private const int Rows = 100;
    private const int Frames = 3000;

    private ManualClock m_Clock = null!;
    private World m_World = null!;
    private SimulatedPlayer m_Player = null!;

    [Params(false, true)]
    public bool EveryBoost { get; set; }

    [IterationSetup]
    public void StartRunning()
    {
        ZimblerGame.RegisterContentTypes();
        FolderContentSource shipped = FolderContentSource.NearProgram();
        var files = new MemoryContentSource(shipped);
        files.Write(Level, (EveryBoost ? "* every-boost\n" : "") + Lengthen(shipped.Read(Level)!));
        (m_Clock, m_Player) = (new ManualClock(), new SimulatedPlayer { Collects = false });
        m_World = new World(new Doors { Clock = m_Clock, Content = files });
        ZimblerGame.Start(Path.GetFileNameWithoutExtension(Level));
        while (PlayerController.Instance == null || !PlayerController.Instance.GameRunning)
        {
            Step();
        }

        // More beans than the HUD's strip has room for, and the speed column lit.
        GameController.Instance.LevelHUD!.ShowZimbleBeans(100);
        GameController.Instance.HudSetSpeed(7);
    }

    [IterationCleanup]
    public void End() => m_World.Dispose();

    [Benchmark(OperationsPerInvoke = Frames)]
    public void Frame()
    {
        for (int i = 0; i < Frames; i++)
        {
            m_Player.Steer();
            Step();
            if (!PlayerController.Instance.GameRunning)
            {
                throw new InvalidOperationException("The hero has stopped, so this is no longer a running level.");
            }
        }
    }

    /// <summary>Repeats the level's own rows before the finish until there are enough.</summary>
    private static string Lengthen(string course)
    {
        string[] lines = course.TrimEnd().Split('\n');
        string[] rows = Array.FindAll(lines, line => line is [not ('/' or '*'), ..]);
        return string.Join('\n', [.. lines[..^1], .. rows.Skip(1).Take(Rows - rows.Length), lines[^1]]);
    }

    private void Step()
    {
        m_Clock.Advance(1 / 60.0);
        m_World.Step();
    }
}
