/*
 * Plays levels headlessly with a simulated player and prints the mean frame time and the whole
 * loading time of each, also as ratios to one yardstick level. The yardstick is played first,
 * several times unmeasured and then twice for its figures, because every later line is judged
 * against it. Each play builds a new game and disposes of it before the next one starts.
 */
using Tests;
using static Zimbler.Player.PlayerController;

namespace Benchmarks;

/// <summary>Loads and plays each shipped level in a game of its own, and sets what that costs beside Mossbell 3.</summary>
internal static class LevelCosts
{
    public const string Argument = "--levels";

    private const string Yardstick = "solarsystem01-world1-level3";
    private const double Aim = 1.5;
    private const int WarmUps = 3;


    public static FolderContentSource Content { get; } = FolderContentSource.NearProgram();

    /// <summary>
    /// Without a manager the level counts as unloaded, so waiting can begin before the game has
    /// made one.
    /// </summary>
    private static GeneratedTrackManager.LoadState Loading =>
        GeneratedTrackManager.Instance != null ? GeneratedTrackManager.Instance.State : GeneratedTrackManager.LoadState.Unloaded;

    public static void Measure(string[] asked)
    {
        for (int i = 0; i < WarmUps; i++)
        {
            Play(Yardstick);
        }

        Cost yardstick = Play(Yardstick).Least(Play(Yardstick));
        Console.WriteLine($"{"level",-30}{"frame, ms",10}{"ratio",7}{"load, ms",10}{"ratio",7}");
        Report(Yardstick, yardstick, yardstick);
        foreach (string level in (asked.Length > 0 ? asked : Shipped()).Where(level => level != Yardstick))
        {
            // The first level to use a component also pays for compiling it.
            Cost cost = Play(level);
            // Only a level over the aim is played again. With a yardstick frame of 0.20 ms the
            // limit is 0.30, so 0.33 earns a second try and 0.28 does not.
            Report(level, cost.Misses(yardstick) ? cost.Least(Play(level)) : cost, yardstick);
        }
    }

    /// <summary>
    /// The table of levels is read while a game is running, and the names are copied into an array
    /// before that game is disposed of.
    /// </summary>
    public static string[] Shipped()
    {
        using var game = new HeadlessGame(Yardstick, Content);
        return [.. LevelMetaTable.MetaTableAsset!.Elements.Values.Where(level => level.Meta!.IsShipped).Select(level => Path.GetFileNameWithoutExtension(level.Path)!)];
    }

    private static Cost Play(string level)
    {
        GC.Collect();
        using var game = new HeadlessGame(level, Content);
        Chance.Seed(0);
        // The frame in which the state leaves unloaded may already do loading work, so the last
        // one of this wait is counted with the load. The frames before it are dropped.
        TimeSpan firstOfLoad = game.StepUntil(() => Loading != GeneratedTrackManager.LoadState.Unloaded)[^1];
        List<TimeSpan> load = [firstOfLoad, .. game.StepUntil(() => Loading == GeneratedTrackManager.LoadState.Loaded)];
        game.StepUntil(() => HeadlessGame.HeroRuns);

        var player = new SimulatedPlayer();
        // The player steers inside the condition, which keeps his thinking out of the frame times.
        List<TimeSpan> run = game.StepUntil(() =>
        {
            player.Steer();
            return PlayerController.Instance.PlayerState is eState.Finish or eState.Damaged;
        });
        return new Cost(run.Average(frame => frame.TotalMilliseconds), load.Sum(frame => frame.TotalMilliseconds), PlayerController.Instance.PlayerState == eState.Finish);
    }

    private static void Report(string level, Cost cost, Cost yardstick) => Console.WriteLine(
        $"{level,-30}{cost.Frame,10:F3}{cost.Frame / yardstick.Frame,7:F2}{cost.Load,10:F0}{cost.Load / yardstick.Load,7:F2}"
        + (cost.Misses(yardstick) ? "  over the aim" : "") + (cost.Finished ? "" : "  only up to a fall"));

    private readonly record struct Cost(double Frame, double Load, bool Finished)
    {
        public bool Misses(Cost yardstick) => Frame > Aim * yardstick.Frame || Load > Aim * yardstick.Load;

        /// <summary>
        /// Frame and load are taken separately, so they may come from different plays, but one fall
        /// is enough to mark the result as unfinished.
        /// </summary>
        public Cost Least(Cost other) => new(Math.Min(Frame, other.Frame), Math.Min(Load, other.Load), Finished && other.Finished);
    }
}
