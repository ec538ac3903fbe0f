using static Zimbler.Player.PlayerController;

namespace Tests;

/// <summary>The sheet of each level, which finds its own sights.</summary>
public sealed class EveryLevelJourneys : GameTest
{
    /// <summary>A thing is pictured from this many rows before it.</summary>
    private const float Lead = 1.6f;

    /// <summary>An enemy so many rows earlier still, or he would have shot it.</summary>
    private const int ShootingRange = 1;

    /// <summary>In an arena no rows pass, so the clock asks for pictures too.</summary>
    private const float MostSecondsUnseen = 6f;

    public static IEnumerable<object[]> Levels => ShippedLevels.Names;

    private static float Row => Hero.CurrentPlayerPosition.Z / RowData.Depth;

    [Journey(EnglishOnly = true)]
    [MemberData(nameof(Levels))]
    public void Sheet(string level)
    {
        Queue<(int Row, string Caption)> sights = new(SightsOf(level));
        Player.StartLevel(level);
        if (Variant.Current.Tall)
        {
            Player.Play(10f);
            Picture("tall");
            return;
        }

        Player.Play(1f);
        Picture("start");
        while (true)
        {
            float due = Time.Now + MostSecondsUnseen;
            Player.PlayUntil(() => Hero.PlayerState == eState.Finish || IsAtSight() || Time.Now >= due, "the next sight");
            if (Hero.PlayerState == eState.Finish)
            {
                break;
            }

            (int row, string caption) = IsAtSight() ? sights.Dequeue() : ((int)Row, "");
            Picture($"row {row} {caption[..Math.Min(caption.Length, 28)]}");
        }

        Picture("last landing");
        Player.Wait(1f);
        Picture("finish");

        bool IsAtSight() => sights.TryPeek(out var next) && Row >= next.Row - Lead;
    }

    /// <summary>Secret routes, the first of each kind of thing, and what the course has a comment on. Neighbours share a picture.</summary>
    private static IEnumerable<(int Row, string Caption)> SightsOf(string level)
    {
        var stock = new LevelStock(level);
        string file = ShippedLevels.Row(level).Path!;
        string[] lines = Content.LoadText(file)!.Split('\n');
        (int Row, string Caption)[] sights =
        [
            .. stock.Pickups("CurrencyC").Select(secret => (LevelStock.RowOf(secret), "secret route")),
            .. stock.All<ObjectReference>().Where(thing => thing is PlatformReference or EnemyReference or ObstacleReference or CollectableReference)
                .OrderBy(LevelStock.RowOf).DistinctBy(thing => thing.ReferencedTypeName)
                .Select(thing => (LevelStock.RowOf(thing) - (thing is EnemyReference ? ShootingRange : 0), thing.ReferencedTypeName)),
            .. from ways in CourseReader.Read(file).Rows
               let above = lines.Take(ways[0].Token!.Line - 1).LastOrDefault(line => !line.StartsWith('*')) ?? ""
               where above.StartsWith("//", StringComparison.Ordinal)
               select (ways[0].Index + 2, above[2..].Trim()),
        ];
        return sights.Where(sight => sight.Row > 3).GroupBy(sight => sight.Row / 3)
            .Select(near => (near.First().Row, string.Join(' ', near.Select(sight => sight.Caption)))).OrderBy(sight => sight.Row);
    }
}
