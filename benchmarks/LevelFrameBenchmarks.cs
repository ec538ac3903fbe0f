using BenchmarkDotNet.Attributes;

namespace Benchmarks;

/// <summary>One frame of the whole game with a full HUD, without drawing, while the hero is steered through a <see cref="CrowdedLevel"/>. The aim is under 0.3 ms.</summary>
[MemoryDiagnoser]
[WarmupCount(8)]
[IterationCount(10)]
public class LevelFrameBenchmarks
{
    private const int Frames = 3000;

    private CrowdedLevel m_Level = null!;

    [Params(false, true)]
    public bool EveryBoost { get; set; }

    [IterationSetup]
    public void StartRunning()
    {
        m_Level = new CrowdedLevel(EveryBoost);

        // More beans than the HUD's strip has room for, and the speed column lit.
        GameController.Instance.LevelHUD!.ShowZimbleBeans(100);
        GameController.Instance.HudSetSpeed(7);
    }

    [IterationCleanup]
    public void End() => m_Level.Dispose();

    [Benchmark(OperationsPerInvoke = Frames)]
    public void Frame()
    {
        for (int i = 0; i < Frames; i++)
        {
            m_Level.Steer();
            m_Level.Step();
            if (!PlayerController.Instance.GameRunning)
            {
                throw new InvalidOperationException("The hero has stopped, so this is no longer a running level.");
            }
        }
    }
}
