using static Tests.Hardship;

namespace Tests;

/// <summary>What every shipped level has to stand. "tools/judge" runs these with more seeds, and shows the figures.</summary>
public sealed class EveryLevelTests : JudgingTest
{
    private const int UsualSeeds = 2;

    private static readonly int s_Seeds = int.TryParse(Environment.GetEnvironmentVariable("ZIMBLER_SEEDS"), out int seeds) ? seeds : UsualSeeds;

    public static IEnumerable<object[]> Levels => ShippedLevels.Names;

    private static bool IsThorough => s_Seeds > UsualSeeds;

    [Theory]
    [MemberData(nameof(Levels))]
    public void ItHoldsWhatItsDataSays(string level) => AssertNone(new LevelStock(level).Problems());

    [Theory]
    [MemberData(nameof(Levels))]
    public void APersonGetsThrough(string level)
    {
        Outing[] outings = PlayEachSeed(level, SimulatedLimits.Person);
        Outing[] flawless = Array.FindAll(outings, outing => outing.Flawless);
        string falls = $"{level}: he fell after row {Outing.RowsOfFalls(outings)}";

        Assert.True(outings.All(outing => outing.Finished), $"{falls}, and {MostContinues} continues were not enough.");

        // So few seeds say nothing about a share. That he can do it without a fall, the third star shows.
        Assert.True(!IsThorough || flawless.Length * 2 >= outings.Length, $"{falls}: only {flawless.Length} of {outings.Length} runs were flawless.");
        if (flawless.Length > 0)
        {
            float seconds = flawless.Average(outing => outing.Seconds);
            float stretch = flawless.Average(outing => outing.LongestStretch);
            bool isRun = Hero.LevelType == LevelType.General;
            Assert.True(seconds >= 45 && seconds <= (isRun ? 90 : 60), $"{level} lasts {seconds:0.0} s.");
            Assert.True(!isRun || stretch <= 30, $"{level} has {stretch:0.0} s without a checkpoint.");
        }

        FrameLoad worst = outings[0].WorstFrame;
        Assert.True(worst.IsWithin(level == FrameLoad.Yardstick ? 1.1f : FrameLoad.MostTimesTheYardstick), $"{level}: its worst frames have {worst}.");
    }

    [Theory]
    [MemberData(nameof(Levels))]
    public void AClumsyOneGetsThroughTheBeginning(string level)
    {
        bool isBeginning = ShippedLevels.Row(level) is var row
            && (row.Meta!.LevelType == LevelType.Tutorial || LevelManager.Instance[0][0][0].Any(first => first.Guid == row.Guid));

        // Elsewhere he plays only for the figures.
        Outing[] outings = isBeginning || IsThorough ? PlayEachSeed(level, SimulatedLimits.Clumsy) : [];

        Assert.True(!isBeginning || outings.All(outing => outing.Falls.Count <= 3),
            $"{level}: he fell up to {outings.Select(outing => outing.Falls.Count).DefaultIfEmpty().Max()} times in a run, after row {Outing.RowsOfFalls(outings)}.");
    }

    [Theory]
    [MemberData(nameof(Levels))]
    public void APersonGetsThroughEveryHardship(string level)
    {
        int[] checkpoints = new LevelStock(level).CheckpointRows;
        Hardship[] hardships = IsThorough
            ? [EveryCheckpoint, OtherTimeOfDay, Frames30, Frames144, TopSpeed | TallWindow, EveryCheckpoint | TopSpeed | Frames30]
            : [EveryCheckpoint | Frames30, OtherTimeOfDay | TopSpeed | Frames144 | TallWindow];
        foreach (Hardship hardship in hardships)
        {
            Outing outing = PlayAfresh(level, SimulatedLimits.Person, seed: 0, hardship);

            Assert.True(outing.Finished, $"{level} with {hardship}: he fell after row {Outing.RowsOfFalls([outing])}.");
            AssertNone(checkpoints.Except(hardship.HasFlag(EveryCheckpoint) ? outing.Resumed : checkpoints)
                .Select(row => $"{level}: he never landed on the checkpoint in row {row}"));
            AssertNone(outing.Surprises.Select(danger => $"{level}: in the tall window, {danger} is not in view {DangerWatch.Warning} s ahead"));
        }
    }

    [Theory]
    [MemberData(nameof(Levels))]
    public void EverythingCanBeHad(string level) => AssertNone(WhatCannotBeHad(level).Select(thing => $"{level}: he never got {thing}"));

    [Theory]
    [MemberData(nameof(Levels))]
    public void TheSectorThatItEndsHasItsMissionsMetInTwoPasses(string level)
    {
        // Before a game has started, no level knows its sector.
        Sector? sector = LevelManager.Instance.SelectMany(system => system).SelectMany(planet => planet)
            .FirstOrDefault(sector => sector.Last().Path == ShippedLevels.Row(level).Path);
        if (sector != null && sector.All(other => other.Meta!.IsShipped))
        {
            AssertNone(MissionsLeftOpen(sector).Select(mission => $"After two passes up to {level} he still lacks the mission {mission}"));
        }
    }

    [Theory]
    [MemberData(nameof(Levels))]
    public void SomebodyCanBeHitWhereverTheSpaceMarshalSendsThePlayer(string level)
    {
        Player.StartLevel(level);
        LevelManager.Instance.Levels.ToList().ForEach(other => other.PersistentData.LevelPlayed = true);
        EventBase marshal = EventManager.Instance.GetEvent(EventID.A01)!;
        marshal.PopuplateLevelList();

        // The map opens on a sector, and there the player picks any level.
        if (Game.CurrentLevelField!.Sector.Any(other => marshal.EventLevelGuids.Contains(other.Guid)))
        {
            Player.PlayUntil(() => HasHit() || Hero.PlayerState == PlayerController.eState.Finish);
            Assert.True(HasHit(), $"{level} has nobody to hit.");
        }

        static bool HasHit() => Hero.ScoreManager.EnemyShotTiers.Any(hits => hits > 0);
    }

    [Theory]
    [MemberData(nameof(Levels))]
    public void ItDoesNotPlayItself(string level)
    {
        Assert.False(FinishesUnsteered(level, clicking: false), $"{level} is finished by doing nothing.");
        Assert.False(FinishesUnsteered(level, clicking: true), $"{level} is finished by clicking without pause.");
    }

    private static void AssertNone(IEnumerable<string> problems)
    {
        string all = string.Join('\n', problems);
        Assert.True(all.Length == 0, all);
    }

    /// <summary>Leaves a line of figures in the folder that ZIMBLER_FIGURES names.</summary>
    private Outing[] PlayEachSeed(string level, SimulatedLimits limits)
    {
        Outing[] outings = [.. Enumerable.Range(0, s_Seeds).Select(seed => PlayAfresh(level, limits, seed, weighsFrames: seed == 0 && limits == SimulatedLimits.Person))];
        if (Environment.GetEnvironmentVariable("ZIMBLER_FIGURES") is { } folder)
        {
            string who = limits == SimulatedLimits.Person ? "person" : "clumsy";
            Outing[] flawless = [.. outings.Where(outing => outing.Flawless)];
            FrameLoad worst = outings[0].WorstFrame;
            float Mean(Func<Outing, float> figure) => flawless.Select(figure).DefaultIfEmpty().Average();
            File.WriteAllText(Path.Join(folder, $"{who}-{level}"), FormattableString.Invariant(
                $"{level}\t{who}\t{flawless.Length}/{s_Seeds}\t{outings.Average(outing => outing.Falls.Count):0.00}\t{outings.Max(outing => outing.Falls.Count)}\t{Mean(outing => outing.Seconds):0}\t{Mean(outing => outing.Coins):0}\t{worst.Triangles:#}\t{worst.DrawCalls:#}\t{Outing.RowsOfFalls(outings)}\n"));
        }

        return outings;
    }
}
