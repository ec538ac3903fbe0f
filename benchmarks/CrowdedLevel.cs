using Tests;

namespace Benchmarks;

/// <summary>The whole game without a window, in a running level of 100 rows with 200 coins, 20 enemies and 20 movers.</summary>
internal sealed class CrowdedLevel : HeadlessGame
{
    private const string Name = "solarsystem01-world1-level0";

    /// <summary>Five rows, with ten coins, an enemy beside the way and a mover.</summary>
    private const string Stretch = "Wide set\nWide 2\nWide coins\nWide -2 drifts:1\nWide | {0} 9\n";

    private static readonly string[] s_Enemies = ["HoveringBat", "Cactus", "Biclops", "Earthworm"];

    private readonly SimulatedPlayer m_Player = new() { Collects = false, Gunner = { Shoots = false, UsesSkills = false } };

    public CrowdedLevel(bool everyBoost = false)
        : base(Name, Lay(everyBoost)) => StepUntil(() => HeroRuns);

    public void Steer() => m_Player.Steer();

    private static MemoryContentSource Lay(bool everyBoost)
    {
        var files = new MemoryContentSource(FolderContentSource.NearProgram());
        string rows = string.Concat(Enumerable.Range(0, 20).Select(i => string.Format(Stretch, s_Enemies[i % s_Enemies.Length])));
        files.Write($"levels/{Name}.course", $"* run day-sounds meadows {(everyBoost ? "every-boost" : "")}\nStartLine\n{rows}Finish");
        return files;
    }
}
