/*
 * Plays the real levels through the whole game, from boot over intro, run and summary to the next
 * intro, and checks that they can be finished, that the camera stays smooth and that memory use
 * stays low. PlayFrame is the heart of it: the simulated player steers, one frame passes, and
 * damage fails the test at once. PlayUntil repeats it up to a time limit. A test that wants a fall
 * therefore has to use RunUntil, which does not steer.
 */
using Zimbler;
using static Zimbler.Player.PlayerController;
using State = Zimbler.Lifecycle.GameController.State;

namespace Tests;

/// <summary>The shipped levels, played from start to finish by the simulated player.</summary>
public sealed class PlayThroughTests : GameTest
{
    private const string FirstLevel = "solarsystem01-world1-level0";
    private const string SecondLevel = "solarsystem01-world1-level1";

    private readonly SimulatedPlayer m_Player = new();

    public static TheoryData<string, int, bool> Conditions => new()
    {
        { FirstLevel, 30, false }, { FirstLevel, 60, false }, { FirstLevel, 144, false }, { FirstLevel, 60, true },
        { SecondLevel, 30, false }, { SecondLevel, 60, false }, { SecondLevel, 144, false }, { SecondLevel, 60, true },
    };

    /// <summary>Tests are listed before there is a world, so the level table is read in one of its own.</summary>
    public static TheoryData<string> ShippedLevels()
    {
        // Comes before the world is made, so that the types are known when the table is read from
        // the content folder.
        ZimblerGame.RegisterContentTypes();
        using var world = new World(new Doors { Content = FolderContentSource.NearProgram() });
        // The names are copied into the result while the world is still open; it is disposed on
        // return.
        return [.. LevelMetaTable.MetaTableAsset!.Elements.Values.Where(level => level.Meta!.IsShipped).Select(level => Path.GetFileNameWithoutExtension(level.Path))];
    }

    [Theory]
    [MemberData(nameof(ShippedLevels))]
    public void EveryShippedLevelIsPlayedToItsFinish(string level)
    {
        Boot(level);
        RunUntil(State.Intro);
        Assert.True(Scenes.IsLoaded(level), $"{level} is shipped, but has no course.");
        // Errors are checked before playing, so a level that loads with faults is reported as such
        // and not as a failed run.
        Assert.Empty(Logged.Where(entry => entry.IsError).Select(entry => entry.Message));

        Player.PlayToFinish();
    }

    [Theory]
    [MemberData(nameof(Conditions))]
    public void ALevelCanBeFinishedWithoutAFallAtEverySpeed(string level, int framesPerSecond, bool hitches)
    {
        // A fixed seed repeats the same hitches in each execution, so a failure can be reproduced.
        var dice = new Random(1);
        Player.FramesPerSecond = 10f;
        Boot(level);
        // Boots once and plays 26 rounds, from 15 to 40 units a second; leaving the summary leads
        // to the intro of the next round.
        for (float speed = 15f; speed <= 40f; speed += 1f)
        {
            RunUntil(() => Game.state == State.Intro, dt: 0.1f);
            while (Hero.PlayerState != eState.Finish)
            {
                // Set again before each frame, because SpeedScalar can change during the run: at a
                // scalar of 1.25, a speed of 20 needs a minimum of 16.
                Hero.GameMinVelocity = speed / Hero.ScoreManager.SpeedScalar;
                // With hitches, about one frame in twenty lasts anything up to 0.2 seconds, and
                // the others keep the even frame rate.
                PlayFrame(hitches && dice.Next(20) == 0 ? dice.NextSingle() * 0.2f : 1f / framesPerSecond);
            }

            Player.LeaveSummary();
        }
    }

    [Theory]
    [InlineData(FirstLevel, 60, 0)]
    [InlineData(FirstLevel, 60, 20)]
    [InlineData(SecondLevel, 144, 0)]
    [InlineData(SecondLevel, 60, 40)]
    public void TheCameraNeverJerksFromTheIntroToTheBeam(string level, int framesPerSecond, int rowsWithDashes)
    {
        float dt = 1f / framesPerSecond;
        Transform Eye() => CameraController.Instance.MainCameraTransform;
        Boot(level);
        RunUntil(State.Intro);

        // A tutorial slows the whole game down at once, and is meant to.
        Game.CurrentLevelField!.PersistentData.LevelPlayed = true;
        // Lets the camera settle before the first sample is taken.
        Run(0.2f, dt);
        (Vector3 place, Quaternion view, Vector3? speed) = (Eye().Position, Eye().Rotation, null);
        (float Jolt, Vector3 At) worst = default;
        float fastestTurn = 0f;

        // The counter grows only in the finish state, so the loop lasts for the whole run and 1.5
        // seconds beyond it.
        for (float cheering = 0f; cheering < 1.5f; cheering += Hero.PlayerState == eState.Finish ? dt : 0f)
        {
            // Each at another point of its hop.
            if (Track.RowCurrentIndex < rowsWithDashes && Track.RowCurrentIndex % 4 == 3 && Hero.CurrentPlayerPosition.Z % RowData.Depth > Track.RowCurrentIndex * 3.7f % RowData.Depth)
            {
                // Rows 3, 7, 11 and so on are chosen, each with its own starting point: row 3
                // dashes after 11.1 units, and row 7 after 25.9 - 18 = 7.9.
                Hero.DashSkill();
            }

            PlayFrame(dt);
            Vector3 speedNow = (Eye().Position - place) / dt;
            float jolt = Vector3.Distance(speedNow, speed ?? speedNow);
            // The hero's place is kept with the worst jolt, so that the message says where on the
            // course to look.
            worst = jolt > worst.Jolt ? (jolt, Hero.CurrentPlayerPosition) : worst;
            fastestTurn = MathF.Max(fastestTurn, Rotations.Angle(view, Eye().Rotation) / dt);
            (place, view, speed) = (Eye().Position, Eye().Rotation, speedNow);
        }

        Assert.True(worst.Jolt < 4f, $"The camera's speed changed by {worst.Jolt} units a second in one frame at {worst.At}.");
        Assert.InRange(fastestTurn, 0f, 60f);
    }

    [Fact]
    public void ARunningLevelAllocatesOnlyWhenSomethingHappens()
    {
        StartLevel();
        int flyingFrames = 0;
        var allocating = new List<string>();
        while (Hero.GameRunning)
        {
            m_Player.Steer();
            int row = Track.RowCurrentIndex;
            // Taken after steering and read right after the step, so neither the simulated player
            // nor the list of this test is counted.
            long before = GC.GetAllocatedBytesForCurrentThread();
            Step();
            long bytes = GC.GetAllocatedBytesForCurrentThread() - before;
            // Frames in which a row is reached are left out, as landings may allocate.
            if (row == Track.RowCurrentIndex)
            {
                flyingFrames++;
                if (bytes > 0)
                {
                    allocating.Add($"{bytes} bytes at z {Hero.CurrentLanePosition.Z}");
                }
            }
        }

        // Between the landings there are only a few first times and reports of progress.
        Assert.Equal(eState.Finish, Hero.PlayerState);
        // Fewer than one flying frame in a hundred may allocate: of 3000, at most 29.
        Assert.True(allocating.Count < flyingFrames / 100, string.Join("; ", allocating));
    }

    [Fact]
    public void TwoRoundsGoRoundTheWholeCircleWithAFallInTheSecond()
    {
        int finishedLevels = 0;
        Boot();
        RunUntil(State.Intro);
        UI.Instance.OnFinishedLevel += () => finishedLevels++;
        PlayUntil(() => Game.state == State.Outro);
        Player.LeaveSummary();
        RunUntil(State.Intro);

        State[] round = [State.LevelGameplay, State.Outro, State.ExitGame, State.MainMenu, State.Intro];
        // The first round is preceded by the states of booting. The expected part for one round
        // starts after Intro and ends with the next, so it can be compared again below.
        Assert.Equal([State.Null, State.Loading, State.MainMenu, State.Intro, .. round], States);
        Assert.Equal(1, finishedLevels);

        // Forgets the first round, so that the second is compared on its own.
        States.Clear();
        PlayUntil(() => Hero.CheckpointActive);
        float checkpoint = Hero.CurrentLanePosition.Z;
        // Pulls the steering finger to the left edge of the screen, which takes the hero off the
        // track.
        InputFeed.PointerMoved(0, Vector2.Zero);
        RunUntil(() => Hero.PlayerState == eState.Damaged);
        Assert.Equal(ePlayerDeaths.Fall, Hero.DeathType);
        // Lifts the finger before the return, or the old drag would still be held when he runs
        // again.
        InputFeed.PointerUp(0, Vector2.Zero);
        Player.ComeBack();
        RunUntil(() => Hero.GameRunning);
        Assert.Equal(checkpoint, Hero.CurrentLanePosition.Z, tolerance: 0.5f);
        PlayUntil(() => Game.state == State.Outro);
        Player.LeaveSummary();
        RunUntil(State.Intro);

        // The fall and the return add no state of their own, so both rounds read alike.
        Assert.Equal(round, States);
        Assert.Equal(2, finishedLevels);
    }

    private void PlayUntil(Func<bool> condition)
    {
        // The limit of 120 seconds turns a hero who gets stuck into a failure with his place,
        // instead of an endless loop.
        for (double end = Clock.Seconds + 120; !condition(); PlayFrame(FrameTime))
        {
            Assert.True(Clock.Seconds < end, $"Still in {Game.state} at {Hero.CurrentPlayerPosition}.");
        }
    }

    private void PlayFrame(float dt)
    {
        // Steering comes before the step, so that the frame already answers it.
        m_Player.Steer();
        Step(1, dt);
        if (Hero.PlayerState == eState.Damaged)
        {
            Assert.Fail($"{Hero.DeathType} at {Hero.CurrentPlayerPosition}, {Hero.CurrentVelocity} units a second.");
        }
    }
}
