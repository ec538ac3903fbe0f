/*
 * Checks the scenery that is laid along a track: that it repeats from load to load, keeps clear of
 * the hero's way and view, and changes with its palette. The courses share s_Slalom as their rows,
 * and Scenery picks out whatever is not a platform, in scene order, hand-placed things included.
 * The last test needs no course and draws from a palette directly.
 */
namespace Tests;

public sealed class SceneryTests : CourseTest
{
    /// <summary>
    /// Forty rows whose places run -8, -3, 2, 7 and over again, with each fifth row 3 higher than
    /// the one before.
    /// </summary>
    private static readonly string s_Slalom = string.Join('\n', Enumerable.Range(0, 40).Select(row => $"{(row % 5 == 4 ? "up 3" : "")} Wide {row % 4 * 5 - 8}"));

    [Fact]
    public void TheSceneryIsTheSameAtEveryLoadAndAnotherSeedChangesIt()
    {
        (string, Vector3, Quaternion)[] Look(string seed) =>
            [.. Scenery(Run($"meadows {seed}")).Select(piece => (piece.ReferencedTypeName, piece.Transform.Position, piece.Transform.Rotation))];
        var first = Look("");
        // Reseeding Chance between the two builds must make no difference to the scenery.
        Chance.Seed(99);

        Assert.Equal(first, Look(""));
        Assert.Empty(first.Intersect(Look("seed:1")));
    }

    [Fact]
    public void EvenACrowdedBandKeepsOutOfTheWayTheViewAndEachOther()
    {
        AddFile("t/words/crowd.json", """{ "crowd": { "scatter": { "Palette": "saplings", "Density": 12, "Across": [-12, 14], "Height": [-8, 12] } } }""");
        ThemeManager.Instance.LoadTheme("Theme_Test");
        Run("crowd | Grove@18,0,200");
        SceneObject[] level = LoadScene(Trial).Roots;
        Vector3[] landings = PlacesOf("Wide", level);

        // The corners of the box around a round, turned thing are empty.
        Bounds[] pieces = [.. Scenery(level).Select(piece => piece.Bounds with { Extents = piece.Bounds.Extents * new Vector3(0.5f, 0.95f, 0.5f) })];
        // The checks below would also pass on a few pieces or none, so the crowd has to be there
        // first.
        Assert.True(pieces.Length > 200, $"Only {pieces.Length} pieces.");
        // A piece intersects itself, so exactly one hit means that it touches no other.
        Assert.All(pieces, piece => Assert.Single(pieces, piece.Intersects));
        foreach ((Vector3 from, int row) in landings.Select((landing, row) => (landing, row)))
        {
            // A sight leads from 8 above and 7 behind a landing to each of the next three; a
            // flight leads to the next one, 4 above both. Each line is tested at 50 points.
            // Towards the end fewer landings follow, and the last has no line.
            var sights = landings.Skip(row + 1).Take(3).Select(to => (From: from + new Vector3(0, 8, -7), To: to));
            var flights = landings.Skip(row + 1).Take(1).Select(to => (From: from + Vector3.UnitY * 4, To: to + Vector3.UnitY * 4));
            Assert.DoesNotContain(
                sights.Concat(flights).SelectMany(line => Enumerable.Range(0, 50).Select(step => Vector3.Lerp(line.From, line.To, step / 50f))),
                point => pieces.Any(piece => piece.Contains(point)));
        }
    }

    [Fact]
    public void ABandFillsBothSidesWithoutRepeatingItselfUntilItsPaletteChanges()
    {
        SceneObject[] level = Build($"* run beside:hills\n{s_Slalom}\n* beside:clouds\n{s_Slalom}\n* beside:none\n{s_Slalom}\nFinish");
        // Relies on the hills coming first in the scene; the first piece of another kind ends
        // them.
        ObjectReference[] hills = [.. Scenery(level).TakeWhile(piece => piece is EnviromentReference)];

        Assert.InRange(hills.Length, 36, 43);
        Assert.InRange(hills.Count(hill => hill.Transform.Position.X < 0), 14, 28);
        // Pairs each hill with the next one, so no two neighbours may be of the same kind.
        Assert.All(hills.Zip(hills.Skip(1)), pair => Assert.NotEqual(pair.First.ReferencedTypeName, pair.Second.ReferencedTypeName));
        // The clouds belong to rows 40 to 79, with a little room at either end.
        Assert.All(Scenery(level).Skip(hills.Length), cloud =>
            Assert.Equal(("Cloud", true), (cloud.ReferencedTypeName, cloud.Transform.Position.Z / RowData.Depth is > 39 and < 81)));
        Assert.Equal(["hills", "clouds", null], new[] { 0, 40, 80 }.Select(row => All<ManualRow>(level)[row].GetPalette(0)?.Name));
    }

    [Fact]
    public void APaletteDrawsByWeightAmongWhatTheThemeHasAndTheThresholdAllows()
    {
        ThemeManager.Instance.LoadTheme("Theme_Mossbell");
        string Id(string name) => ThemeManager.Instance.GetDetailDescriptorByName(name)!.Identifier;
        var palette = new AutoDecorationPalette
        {
            m_Items =
            [
                new() { m_Weight = 50 }, new() { m_ReferenceGUID = "gone", m_Weight = 4 }, new() { m_ReferenceGUID = Id("Lamp"), m_Weight = 1 },
                new() { m_ReferencedTypeName = "Cloud", m_Weight = 3, m_Threshold = 0.5f },
            ],
        };
        int Clouds(float threshold) => Enumerable.Range(0, 1000).Count(_ => palette.GetRandomElement(threshold) == Id("Cloud"));

        // The item without a reference and the one whose reference is gone do not count, which
        // leaves the weights 1 and 3: the Lamp has 1 in 4.
        Assert.Equal(0.25f, palette.CalculateProbability(2));
        Assert.Equal(0, Clouds(0.4f));
        // With the threshold reached, three draws in four should be clouds, about 750 of 1000.
        Assert.InRange(Clouds(0.5f), 700, 800);
        // A threshold of -1 shuts out even the Lamp, which sets none of its own.
        Assert.Null(palette.GetRandomElement(-1));
    }

    private static IEnumerable<ObjectReference> Scenery(SceneObject[] level) => All<ObjectReference>(level).Where(thing => thing is not PlatformReference);

    private SceneObject[] Run(string scenery) => Build($"* run theme:Test {scenery}\n{s_Slalom}\nFinish");
}
