using BenchmarkDotNet.Attributes;
using Zimbler;

namespace Benchmarks;

/// <summary>One frame of the full ship at rest, without drawing. The aim is under 0.3 ms, and no allocation.</summary>
[MemoryDiagnoser]
public class ShipFrameBenchmarks : HeldWorld
{
    [Benchmark]
    public void Frame() => Step();

    protected override void Fill()
    {
        ZimblerGame.RegisterContentTypes();
        ZimblerGame.Start(null);
        while (GameController.Instance == null || GameController.Instance.state != GameController.State.LevelGameplay)
        {
            Step();
        }

        // A new player comes aboard from his first run.
        PlayerController.Instance.LevelSummary();
        while (ShipHubController.Instance == null || !ShipHubController.Instance.MainFlowFinished || InitialLoadingScreen.Instance != null)
        {
            Step();
            if (ShipHubController.Instance != null)
            {
                // Behind the story's first beat, which would wait for a click.
                GameProgress.SetCheckpoint(0, 1f);
            }
        }

        ShipHubController hub = ShipHubController.Instance;
        foreach (Planet planet in LevelManager.Instance[0])
        {
            planet.CurrencyBType!.SetAmountCollected(planet.ZimbleBeansOnPlanet);
        }

        foreach (ShipRoomBase room in hub.Rooms.Where(room => room is { Unlocked: false, IsEventRoom: false }).ToList())
        {
            GameProgress.Instance.GetShipRoomUserData(room.ID).CurrentLevel = room.MaxLevel;
            room.ActivateRoomObjects();
            room.FlowUnlock(hub.GoToCockpitRoom, lUseFollowCamera: false);
        }

        hub.Rooms.ToList().ForEach(room => room.SetupBeans());
        for (int frame = 0; frame < (ShipRoomBase.UnlockSeconds + 5f) * 60f; frame++)
        {
            Step();
        }
    }
}
