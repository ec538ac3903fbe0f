namespace Tests;

public sealed class CourseReadingTests : CourseTest
{
    [Fact]
    public void LinesBecomeRowsAndWordsBecomePlaceholdersOfTheirRecordsKind()
    {
        // Comments and blank lines make no row, a line with + goes on with the row before it, and
        // a - makes an empty one. That leaves rows 0 to 4, which lie 18 apart.
        SceneObject[] level = Build("""
            // A comment with a "quote and a {.
            * run theme:Test
            StartLine
            up 2 Wide 7 Moth@1,3 | Small -6 pea:3   // two platforms

            TrampolineX2 -2 Bramble@3
            + Bramble -7
            -
            * Grove 30
            down 0.5 Finish
            """);

        Assert.Equal(["Level Data", "Decorations", "Collectables", "Enemies"], level.Select(root => root.Name));
        Assert.False(level[0].GetComponent<LevelRoot>()!.MenuAutomatically);
        Assert.Equal([new(0, 0, 0), new(0, 2, 18), new(0, 2, 36), new(0, 2, 54), new Vector3(0, 1.5f, 72)], All<ManualRow>(level).Select(row => row.Transform.Position));
        // A bare number is the place across the track, and an @ counts from the thing before:
        // Moth@1,3 after the Wide at 7, at height 2, gives (8, 5). The pea floats 1.5 above its
        // platform. A Bramble stands half a row further and 0.5 lower than its row, at z 36 + 9.
        // The Grove, written before the Finish, has that row's z of 72 but still height 2, as
        // "down 0.5" comes after it.
        Assert.Equal(
            [
                "PlatformReference /Level Data/Rows 00/StartLine <0, 0, 0>",
                "PlatformReference /Level Data/Rows 01/Wide <7, 2, 18>",
                "EnemyReference /Level Data/Rows 01/Moth <8, 5, 18>",
                "PlatformReference /Level Data/Rows 01/Small <-6, 2, 18>",
                "CollectableReference /Level Data/Rows 01/Pea-3 <-6, 3.5, 18>",
                "PlatformReference /Level Data/Rows 02/TrampolineX2 <-2, 2, 36>",
                "ObstacleReference /Level Data/Rows 02/Bramble <1, 1.5, 45>",
                "ObstacleReference /Level Data/Rows 02/Bramble <-7, 1.5, 45>",
                "PlatformReference /Level Data/Rows 04/Finish <0, 1.5, 72>",
                "EnviromentReference /Decorations/Grove <30, 2, 72>",
            ],
            All<ObjectReference>(level).Select(each => FormattableString.Invariant($"{each.GetType().Name} {each.SceneObject.Path} {each.Transform.Position}")));
    }

    [Fact]
    public void WordsTakeValuesByOrderByNameAndByDefaultAndMayBeMadeOfOtherWords()
    {
        SceneObject[] level = BuildRows("""
            Wide sway:3 say:"a, b: #c @d"
            Wide sway:seconds=0.5,by=-1 { "components": { "Wire": { "Note": "by hand" } } }
            Wide 5 swarm:4@0,1
            """);

        // The word sway turns "by" into (-by, 0, by * 18): 3 gives (-3, 0, 54) with the default of
        // 2 seconds, and -1 gives (1, 0, -18). Quotes keep commas, colons, # and @ as plain text.
        // swarm:4 hands its 4 on to sway, hence -4 and 72.
        Assert.Equal(
            [(new Vector3(-3, 0, 54), 2f, "He says: a, b: #c @d"), (new Vector3(1, 0, -18), 0.5f, "by hand"), (new Vector3(-4, 0, 72), 2f, "")],
            All<Wire>(level).Select(wire => (wire.Swing, wire.Seconds, wire.Note)));
        Assert.Equal([new(1, 1, 36), new Vector3(9, 1, 36)], PlacesOf("Moth", level));
    }

    [Fact]
    public void LabelsTieThingsOfAnyRowsTogetherAndListsGrowWordByWord()
    {
        // Both hare and gate are used in a line above or before the place that gives the label, so
        // a label cannot be resolved while its line is read.
        SceneObject[] level = BuildRows("""
            Small#first step:#hare
            * Moth#hare 2 under:Enemies
            Wide works:#first works:#gate
            up 3 Normal -4 step:#hare@0,1 | Bramble#gate
            """);

        (Wire button, Wire hare) = (All<Wire>(level[0]).Single(), All<Wire>(level[3]).Single());
        Assert.Equal(["/Level Data/Rows 00/Small", "/Level Data/Rows 02/Bramble"], button.Targets.Select(target => target.Path));
        Assert.Equal([new(0, 0, 0), new Vector3(-4, 4, 36)], hare.Targets.Select(target => target.Transform.Position));
        // Each place is kept relative to the hare at (2, 0, 18): the origin becomes (-2, 0, -18),
        // and (-4, 4, 36) becomes (-6, 4, 18).
        Assert.Equal([new(-2, 0, -18), new Vector3(-6, 4, 18)], hare.Points);
    }

    [Fact]
    public void AThingHangsWhereItIsToldWithoutMoving()
    {
        AddFile($"levels/{Trial}/kite.object", """{ "children": [{ "name": "Tail" }] }""");

        SceneObject[] level = BuildRows("""
            up 1 Wide 3 pea:0 riding | spot#raft 5
            Small 7 under:#raft ./kite@1 under:scene size:2 { "overrides": { "Tail": { "active": false } } }
            """);

        Assert.Equal(new Vector3(3, 2.5f, 0), level[0].Transform.Find("Rows 00/Wide/Pea-0")!.Position);
        // The Small hangs under the spot in row 0 at x 5, yet keeps the world place that its own
        // row gives it.
        Assert.Equal(new Vector3(7, 1, 18), level[0].Transform.Find("Rows 00/spot/Small")!.Position);
        Transform kite = level[^1].Transform;
        Assert.Equal((new Vector3(8, 1, 18), new Vector3(2), false), (kite.Position, kite.LocalScale, kite.Find("Tail")!.SceneObject.ActiveSelf));
    }

    [Fact]
    public void ASetRunsOverSeveralRowsFrontToBackAndALineFollowsThePlatformItIsAimedAt()
    {
        SceneObject[] level = BuildRows("""
            Wide purse sway:1
            Wide 8 | Small -9
            Wide pennies:1,to=-9
            Small 2 | Small -8
            """);

        // The Wire that sway:1 makes has no targets, which tells it from those of the coins.
        List<Wire> coins = All<Wire>(level).FindAll(wire => wire.Targets.Length > 0);
        // Two hops lead from 0 to the Wide at 8 and back to 0, past the Small at -9. Seven coins
        // divide them into eight parts, each 2 across.
        Assert.Equal([2f, 4, 6, 8, 6, 4, 2], coins.Select(coin => coin.Transform.Position.X));
        // The fourth coin, at the landing, already belongs to row 1.
        Assert.Equal([0, 0, 0, 1, 1, 1, 1], coins.Select(coin => RowData.IndexAt(coin.Transform.Parent!.Position.Z)));
        // In each coin <self> stands for the purse, so all seven share one target.
        Assert.Equal("/Collectables/purse", coins.Select(coin => coin.Targets.Single()).Distinct().Single().Path);
        Assert.Equal("Wide", All<Wire>(level).Except(coins).Single().SceneObject.Name);
        // Aimed at -9, the line goes to the Small at -8. Its one coin lies halfway along the jump,
        // at x -4 and z 36 + 9.
        Assert.Equal(new Vector3(-4, 4, 45), PlacesOf("Penny", level)[^1]);
    }

    [Fact]
    public void ALevelsOwnWordsWinOverItsThemesAndThoseOverTheCommonOnes()
    {
        AddFile("levels/words/test.json", """{ "a": { "is": "Moth 1" }, "b": { "is": "Moth 1" }, "c": { "is": "Moth 1" } }""");
        AddFile("t/words/more.json", """{ "b": { "is": "Moth 2" }, "c": { "is": "Moth 2" } }""");
        AddFile($"levels/{Trial}/words/own.json", """{ "c": { "is": "Moth 3" } }""");

        // The word a is in one file, b in two and c in all three. Each file uses another x, which
        // tells whose definition won.
        Assert.Equal([1f, 2, 3], PlacesOf("Moth", BuildRows("a b c")).Select(place => place.X));
    }

    [Theory]
    [InlineData("Wide\nWdie 3 sway:1", "line 3, 'Wdie': neither a word nor a record of the theme is called 'Wdie'")]
    [InlineData("Wide pea", "line 2, 'pea': 'number' is missing")]
    [InlineData("Wide sway:1,2,3", "line 2, 'sway:1,2,3': it takes by,seconds=2")]
    [InlineData("Wide sway:1,soon", "line 2, 'sway:1,soon': Wire.Seconds: ")]
    [InlineData("Wide:3", "line 2, 'Wide:3': it takes no values")]
    [InlineData("sway:1", "line 2, 'sway:1': there is no thing before it")]
    [InlineData("Wide 1 2", "line 2, '2': a place across the track")]
    [InlineData("up Wide", "line 2, 'up': a number must follow")]
    [InlineData("Wide Moth@left", "line 2, 'Moth@left': 'left' is no number")]
    [InlineData("Wide\n+ works:#gate", "line 3, 'works:#gate': Wire.Targets+: 0 objects are called 'gate'")]
    [InlineData("Wide step:#hare", "line 2, 'step:#hare': nothing has the label 'hare'")]
    [InlineData("Wide pea:1\nWide pea:1", "line 3, 'pea:1': the label 'pea 1' is already given in line 2")]
    [InlineData("spot#a under:#a", "line 2, 'under:#a': a thing cannot hang under itself")]
    [InlineData("Wide pennies", "line 2, 'pennies': the jump leads beyond the last row")]
    [InlineData("t/nothing", "line 2, 't/nothing': template: there is no template 't/nothing'")]
    [InlineData("Wide {\"colour\":1}", "line 2, '{\"colour\":1}': colour: an object has no such field")]
    [InlineData("Wide {\"name\"", "line 2, '{\"name\"': ")]
    [InlineData("echo", "line 2, 'echo', 'echo', ")]
    [InlineData("* beside:cacti\nWide", "line 2, 'beside:cacti': there is no palette 'cacti'")]
    [InlineData("* theme:Moon", "line 2, 'theme:Moon': there is no such theme")]
    public void AMistakeIsToldOnceWithFileLineAndWord(string rows, string message)
    {
        // The word echo is defined as itself, so reading it has to end with a message instead of
        // going round for ever.
        BuildRows(rows);

        // The 1 matters most where more words follow the mistake: the sway:1 behind the unknown
        // Wdie must not add a complaint of its own.
        Assert.Equal(1, ExpectError($"levels/trial.course: {message}"));
    }

    [Theory]
    [InlineData("StartLine\nFinish", "the level has no root")]
    [InlineData("* run\nStartLine\nWide", "line 3, 'Wide': the level has no finish")]
    [InlineData("* run\nStartLine\nWide\n-\nFinish", "line 4, '-': there is a gap in the rows")]
    [InlineData("* run\nStartLine\nTrampolineX2\nWide\n-\nFinish", "line 5, '-': there is a gap in the rows")]
    [InlineData("* run\nStartLine\nTrampolineX2\nFinish", "line 4, 'Finish': the jump before it leads over the finish")]
    [InlineData("* run\nStartLine\ngap\nTrampolineX2 | Wide 9\n-\nFinish", null)]
    [InlineData("* ride\n-\nvolume", "line 3, 'volume': the level has no finish")]
    [InlineData("* arena:12 finishable", null)]
    public void ACourseNeedsARootAndARunAWayToItsFinish(string course, string? message)
    {
        Build(course);

        // Null marks a course for which no error is expected.
        if (message != null)
        {
            ExpectError($"levels/trial.course: {message}");
        }
    }

    [Theory]
    [InlineData("""{ "pea": {} }""", "t/words/pickups.json: 'pea': this word is also in t/words/more.json")]
    [InlineData("""{ "bud": { "things": {} } }""", "t/words/more.json: 'bud': a word has no \"things\"")]
    public void AMistakeInAFileOfWordsNamesFileAndWord(string words, string message)
    {
        AddFile("t/words/more.json", words);

        // This row uses neither word: a mistake is told when the file is read, not when the word
        // is used.
        BuildRows("Wide");

        ExpectError(message);
    }
}
