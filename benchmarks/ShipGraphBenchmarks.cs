using BenchmarkDotNet.Attributes;
using Zimbler;

namespace Benchmarks;

/// <summary>What building the ship's graphs adds to a load of the hub. The aim is under 20 ms.</summary>
[MemoryDiagnoser]
[WarmupCount(3)]
[IterationCount(5)]
public class ShipGraphBenchmarks : HeldWorld
{
    /// <summary>A runner builds its units when it is created. These are gone before they would start.</summary>
    [Benchmark]
    public void Build()
    {
        ShipHubController hub = ShipHubController.Instance;
        hub.ShipFlow.SceneObject.Copy(hub.Transform).Destroy();
        hub.EventsFlow!.Copy(hub.Transform).Destroy();
        Step();
    }

    protected override void Fill()
    {
        ZimblerGame.RegisterContentTypes();
        ZimblerGame.Start(null);
        while (ShipHubController.Instance == null || InitialLoadingScreen.Instance != null)
        {
            Step();

            // A new player comes aboard from his first run.
            if (GameController.Instance is { state: GameController.State.LevelGameplay })
            {
                PlayerController.Instance.LevelSummary();
            }
        }
    }
}
