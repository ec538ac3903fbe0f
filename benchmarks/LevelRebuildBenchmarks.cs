using BenchmarkDotNet.Attributes;

namespace Benchmarks;

/// <summary>What happens behind the fade after a death: a <see cref="CrowdedLevel"/> is taken down and built again. The aim is under 0.2 s.</summary>
[MemoryDiagnoser]
[WarmupCount(8)]
[IterationCount(10)]
public class LevelRebuildBenchmarks
{
    private CrowdedLevel m_Level = null!;

    private static bool IsLoaded => GeneratedTrackManager.Instance.State == GeneratedTrackManager.LoadState.Loaded;

    [IterationSetup]
    public void Die()
    {
        m_Level = new CrowdedLevel();
        PlayerController.Instance.KillPlayer(ePlayerDeaths.Fall);
    }

    [IterationCleanup]
    public void End() => m_Level.Dispose();

    [Benchmark]
    public void Rebuild()
    {
        GameController.Instance.ResumeGame_FadeCallback(Colour.White);
        m_Level.StepUntil(() => !IsLoaded);
        m_Level.StepUntil(() => IsLoaded);
    }
}
