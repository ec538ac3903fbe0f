/*
 * Follows the hero down the beam from the ship to a level and checks how his place in it drives
 * state, sound, music and screen. The base class starts the descent and steers with the pointer;
 * the properties here read the results from the alignment manager, its camera and the mixer
 * groups. Descend must come before the checks of the beam, as it chooses the level and waits until
 * it is loaded. Further tests cover keys, the mission panel, loudness, the way up and objects that
 * follow the hero.
 */
using static Zimbler.Lifecycle.AlignmentPlayer.eState;

namespace Tests;

public sealed class BeamTests : BeamTest
{
    /// <summary>
    /// The test framework makes a new instance for each test, so every test begins with a freshly
    /// booted game.
    /// </summary>
    public BeamTests() => Player.Boot();

    private static Transform Beam => ControlAlignmentManager.Instance.GetComponentInChildren<ControlAlignmentBeam>()!.Transform;

    private static bool Crackles => ControlAlignmentManager.Instance.Transform.Find("Crackle")!.GetComponent<AudioSource>()!.IsPlaying;

    /// <summary>
    /// Dividing by the gain of the general music group leaves only what the beam itself takes off.
    /// </summary>
    private static float MusicGain => Content.Load<AudioMixerGroup>("sound/beam/beam_music")!.Gain / Content.Load<AudioMixerGroup>("sound/mixer/music")!.Gain;

    private static float HeroOnScreen => ControlAlignmentManager.Instance.AlignmentCamera.WorldToViewport(Hero.ModelPosition.Position).X;

    [Fact]
    public void TheFirstDescentStartsOutsideWithAHintAndTheBeamAnswersToWhereHeIs()
    {
        Descend(firstTime: true);
        Run(0.4f);
        // He starts 1.35 off the middle, on either side; the sign is read below so that the same
        // steps work for both.
        Assert.Equal(1.35f, MathF.Abs(HeroX), 0.01f);
        Assert.IsType<AlignmentPopup>(UIManager.Instance.TopPanel);
        Assert.Equal((Falling, false), (Puppet.State, Crackles));
        Assert.Equal(3.4f, Beam.LocalScale.X, 0.01f);
        Assert.InRange(MusicGain, 0.1f, 0.4f);

        float side = MathF.Sign(HeroX);
        Assert.Equal((Falling, true), Steered(side));
        // 0.72 is tried twice on purpose. Coming from outside he still falls there, but coming
        // from the middle he stays aligned, so the border depends on the state he is in.
        Assert.Equal((Falling, false), Steered(side * 0.72f));
        Assert.Equal((Aligning, false), Steered(0f));
        Assert.Equal(1f, MusicGain, 0.01f);
        Assert.Equal((Aligning, false), Steered(side * 0.72f));
        // The beam is narrower while he is aligned; it was 3.4 wide at the start.
        Assert.InRange(Beam.LocalScale.X, 2f, 2.3f);
        Assert.Equal((Falling, true), Steered(side * 1.05f));

        // Wherever he was, he drops down the middle and leaves the beam's sound behind.
        RunUntil(() => Puppet.State == Descending);
        Run(0.5f);
        Assert.Equal(0f, HeroX, 0.01f);
        Assert.False(Crackles);
        Assert.IsType<TeleportDownHUD>(UIManager.Instance.TopPanel);
        RunUntil(GameController.State.Intro);
        // He now faces along the track, while in the beam he showed his face to the camera.
        Assert.Equal(1f, Hero.ModelRotation.Forward.Z, 0.001f);
        Assert.False(ControlAlignmentManager.Instance.SceneObject.ActiveSelf);

        (AlignmentPlayer.eState, bool) Steered(float x)
        {
            PointAt(x);
            // The state counts only if he has really arrived where the pointer was held.
            Assert.Equal(x, HeroX, 0.03f);
            return (Puppet.State, Crackles);
        }
    }

    [Theory]
    [InlineData(PlayerController.eControlMethod.DragModified)]
    [InlineData(PlayerController.eControlMethod.Drag)]
    [InlineData(PlayerController.eControlMethod.Tilt)]
    public void TheRightKeyMovesHimRightOnTheScreenAndNoFurtherThanTheLimit(PlayerController.eControlMethod controls)
    {
        Hero.Controls = controls;
        Descend();
        Assert.Equal(0f, HeroX);

        InputFeed.KeyDown(Key.Right);
        Run(2.5f);

        // The key is held for longer than the way needs, so he must stop at the limit of 1.5.
        Assert.Equal(1.5f, HeroX, 0.001f);
        // Right in the world need not be right on the screen, so his place in the picture is
        // checked as well: beyond 0.5 is the right half.
        Assert.InRange(HeroOnScreen, 0.55f, 0.95f);
        Assert.True(Hero.ModelRotation.Forward.Z < -0.9f, "He shows his face.");
    }

    [Fact]
    public void ThePanelShowsTheMissionAndNoTogglesWithoutBoosts()
    {
        Descend();
        Step(2);

        Quest mission = QuestManager.Instance.GetCurrentQuestForLevel(Track.CurrentLevelField, ignoreAvailability: false)!;
        // The expected text comes from the quest itself, so the test does not depend on which
        // mission is current.
        Assert.Equal(mission.TranslatedSimpleDescriptionWithTagsAndRestrictions(Colour.White), Player.Read("Mission/Description"));
        Assert.Null(UIManager.Instance.TopPanel!.GetComponentInChildren<BoostSelectUI>());
    }

    [Fact]
    public void TheDescentIsHeardWithoutClippingAndItsMusicOpensUpInside()
    {
        Descend(firstTime: true);
        Run(1f);
        var tape = new SoundTape();
        // The tape listens to every step from here on, and each measurement later cuts out its own
        // part.
        Stepped += tape.Follow;

        float outside = Loudest(() => Run(0.5f));
        PointAt(0f);
        float inside = Loudest(() => Run(0.5f));
        // Outside the beam there must be sound, but at most half as loud as inside.
        Assert.InRange(outside, 0.005f, inside / 2f);
        // An upper bound just below full level shows that nothing clips, even at the crackling
        // edge.
        Assert.InRange(Loudest(() => PointAt(1f)), 0.05f, 0.99f);
        Assert.InRange(Loudest(() => RunUntil(GameController.State.Intro)), 0.1f, 0.99f);

        float Loudest(Action during)
        {
            // The length before the action marks where its frames begin, so louder moments from
            // earlier don't count.
            int from = tape.Frames.Length;
            during();
            return Hearing.Left(tape.Frames[from..]).Peak();
        }
    }

    [Fact]
    public void OnTheWayUpAClickLeavesHimInTheMiddle()
    {
        Descend();
        Player.WaitFor<LevelSummaryPanel>();

        // On the way down the same gesture would move him; here he must stay at exactly 0.
        PointAt(-1.4f);

        Assert.Equal((Aligning, 0f), (Puppet.State, HeroX));
    }

    [Fact]
    public void FollowersKeepToTheHero()
    {
        Descend();
        RunUntil(() => Hero.GameRunning);
        Transform riding = Spawn<TrackPlayer>().Transform, watching = Spawn<TrackPlayerSoft>().Transform;
        // From here the hero lies almost straight towards negative X, and far below.
        watching.Position = new Vector3(1000f, 50f, 0f);

        Step();
        // A single step turns the watcher only a little, which shows that it follows softly; after
        // a second it looks fully at him.
        Assert.InRange(watching.Forward.X, -0.3f, -0.01f);
        Run(1f);

        Assert.Equal(Hero.CurrentPlayerPosition, riding.Position);
        Assert.Equal(-1f, watching.Forward.X, 0.01f);
        // The height difference is left out: looking down over 50 in 1000 would give about -0.05.
        Assert.Equal(0f, watching.Forward.Y, 0.001f);
    }
}
