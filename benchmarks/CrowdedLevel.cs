using Tests;
using Zimbler;

namespace Benchmarks;

/// <summary>The whole game without a window, in a running level of 100 rows with 200 coins, 20 enemies and 20 movers.</summary>
internal sealed class CrowdedLevel : IDisposable
{
    private const string Name = "solarsystem01-world1-level0";

    /// <summary>Five rows, with ten coins, an enemy beside the way and a mover.</summary>
    private const string Stretch = "Wide set\nWide 2\nWide coins\nWide -2 drifts:1\nWide | {0} 9\n";

    private static readonly string[] s_Enemies = ["HoveringBat", "Cactus", "Biclops", "Earthworm"];

    private readonly ManualClock m_Clock = new();
    private readonly SimulatedPlayer m_Player = new() { Collects = false, Gunner = { Shoots = false, UsesSkills = false } };
    private readonly World m_World;

    public CrowdedLevel(bool everyBoost = false)
    {
        ZimblerGame.RegisterContentTypes();
        var files = new MemoryContentSource(FolderContentSource.NearProgram());
        string rows = string.Concat(Enumerable.Range(0, 20).Select(i => string.Format(Stretch, s_Enemies[i % s_Enemies.Length])));
        files.Write($"levels/{Name}.course", $"* run day-sounds meadows {(everyBoost ? "every-boost" : "")}\nStartLine\n{rows}Finish");
        m_World = new World(new Doors { Clock = m_Clock, Content = files });
        ZimblerGame.Start(Name);
        StepUntil(() => PlayerController.Instance != null && PlayerController.Instance.GameRunning);
    }

    public void Steer() => m_Player.Steer();

    public void Step()
    {
        m_Clock.Advance(1 / 60.0);
        m_World.Step();
    }

    public void StepUntil(Func<bool> condition)
    {
        for (int frames = 0; !condition(); frames++)
        {
            Step();
            if (frames > 3000)
            {
                throw new InvalidOperationException("The game does not get there.");
            }
        }
    }

    public void Dispose() => m_World.Dispose();
}
