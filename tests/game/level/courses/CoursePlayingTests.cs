/*
 * Plays small courses written in the tests themselves. A test hands its text to Play, which writes
 * it as the trial course, starts the level and answers its root objects; the test then runs the
 * game to a state, row or place and compares the hero or the things on the track with the text.
 * Unless Player steers him the hero runs straight on, so the x of a platform decides whether he
 * lands on it. One test only checks which file names count as levels.
 */
using Zimbler;
using static Zimbler.Player.PlayerController;

namespace Tests;

/// <summary>Small courses that are on no map, in the running game.</summary>
public sealed class CoursePlayingTests : CourseTest
{
    private static Vector3 Feet => Hero.ModelPosition.Position;

    [Fact]
    public void TheFirstCourseOfTheReadmeCanBePlayedToItsFinish()
    {
        // Splitting at the fences puts what lies between the first two at index 1, which is the
        // first code block.
        Play(Files.Read("levels/README.md")!.Split("```")[1]);

        Player.PlayToFinish();
    }

    [Fact]
    public void AnEditShowsAfterTheNextFall()
    {
        const string Rows = "* run\nStartLine\nWide\nWide 30\nFinish";
        Play(Rows);
        // The file is overwritten while the level runs. The platform at 30 is out of the hero's
        // way, so he falls, and the next try has to show the lamp.
        AddFile($"levels/{Trial}.course", Rows + " Lamp 9");

        RunUntil(() => !Hero.GameRunning);
        RunUntil(() => Hero.GameRunning);

        Assert.Single(PlacesOf("Lamp", Scenes.Find(Trial)!.Roots));
    }

    [Fact]
    public void TheHeroFliesThroughEveryCoinThatIsLaidAlongHisArc()
    {
        SceneObject[] level = Play("""
            * run theme:Test speed:20
            StartLine
            Wide pennies
            up 2 Wide pennies
            down 3 Trampoline purse
            up 6 TrampolineX2
            -
            down 4 Wide
            Finish
            """);
        Vector3[] coins = PlacesOf("Penny", level);

        // By default pennies lays 3 coins and purse 7, so 3 + 3 + 7.
        Assert.Equal(13, coins.Length);
        foreach (Vector3 coin in coins)
        {
            // At speed 20 a step of 0.002 seconds carries him 0.04 units, fine enough to read his
            // height at the coin. The coins have to come in track order, as one behind him would
            // end the wait at once.
            RunUntil(() => Hero.CurrentLanePosition.Z >= coin.Z - 0.01f, dt: 0.002f);
            Assert.Equal(coin.Y, Feet.Y, tolerance: 0.15f);
        }
    }

    [Theory]
    [InlineData(0, 20, -2f)]
    [InlineData(20, 0, 6f)]
    public void EachWayOfAForkKeepsItsOwnHeightAndBothLeadToTheFinish(int low, int high, float height)
    {
        // He stays at x 0, so the way whose platforms lie at 0 is his: with low at 0 he goes down
        // to -2, with high at 0 the trampoline lifts him to 6.
        Play($"""
            * run
            StartLine
            Wide {low} || Trampoline {high}
            down 2 Wide {low} || up 6 Wide {high}
            Wide {low} || Wide {high}
            Wide
            Finish
            """);

        RunUntil(() => Track.RowCurrentIndex == 3);
        // The next row, where the ways meet, has the low way's height of -2 in both cases.
        Assert.Equal((height, height, -2f), (Feet.Y, Track.RowCurrent!.m_Height, Track.RowNext.m_Height));
        RunUntil(() => Hero.PlayerState == eState.Finish, seconds: 3f);
    }

    [Theory]
    [InlineData("", "Sapling")]
    [InlineData("night", "Lamp")]
    public void SomeThingsAreThereOnlyByDayOrOnlyByNight(string hour, string seen)
    {
        SceneObject[] level = Play($"* run {hour}\nStartLine Sapling 9 by-day Lamp -9 by-night\nFinish");

        // Single also fails if both decorations are active or neither is.
        Assert.Equal(seen, All<DecorationReference>(level).Single(thing => thing.SceneObject.ActiveInHierarchy).ReferencedTypeName);
    }

    [Fact]
    public void SomeThingsAreThereOnlyUntilHeHasFinishedOnce()
    {
        Play("* run\nStartLine Lamp 9 first-time\nWide\nFinish");
        Assert.True(IsThere());

        // Reaching the outro finishes the course once; the gameplay after it is the second try.
        RunUntil(GameController.State.Outro);
        RunUntil(GameController.State.LevelGameplay);
        Assert.False(IsThere());

        // Looks up the roots at each call, so it sees the objects that are loaded now.
        static bool IsThere() => All<DecorationReference>(Scenes.Find(Trial)!.Roots).Single(thing => thing.ReferencedTypeName == "Lamp").SceneObject.ActiveInHierarchy;
    }

    [Fact]
    public void ACourseOnNoMapHasItsOwnSpeedAndBeansAllowsShootingAndLeavesOtherLevelsAlone()
    {
        SceneObject[] level = Play("* run theme:Test speed:26\nStartLine\nWide pea:4\nFinish");

        Assert.Equal((26f, 1), (Hero.GameMinVelocity, Game.CurrentLevelField!.ZimbleBeansInLevel));
        Assert.Equal((4, true), All<CollectableReference>(level).Select(pea => (pea.Index, pea.CollectableActive)).Single());
        // Shooting is allowed here although the first level has not been played.
        Assert.Equal((false, true), (GameProgress.Instance.HasPlayedFirstLevel.Value, ZimblerGame.ShootingAllowed));

        RunUntil(GameController.State.Outro);
        RunUntil(GameController.State.Intro);
        Assert.True(Scenes.IsLoaded(Trial));
        Assert.DoesNotContain(LevelManager.Instance.Levels, other => other.PersistentData.LevelPlayed);
    }

    [Fact]
    public void InAnArenaTheHeroStaysOnTheRim()
    {
        Play("* arena:12 finishable Boss@0,0,-12");

        Run(4f);

        // The rim where he stands is at minus the radius, and after 4 seconds he is still there.
        Assert.Equal((eState.Running, -12f), (Hero.PlayerState, Hero.CurrentLanePosition.Z));
    }

    /// <summary>
    /// Names come out sorted, without folder or ending. A course in a subfolder, a file of another
    /// kind and a course outside the folder are left out.
    /// </summary>
    [Fact]
    public void OnlyTheCoursesOfTheLevelFolderAreLevels() =>
        Assert.Equal(["a", "b"], CourseLevels.NamesIn(["levels/b.course", "levels/a.course", "levels/a/c.course", "levels/README.md", "d.course"]));
}
