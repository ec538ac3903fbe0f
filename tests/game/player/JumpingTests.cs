/*
 * Sends a simulated hero over short courses of Row entries and checks where hops end, which
 * actions are announced, and how slow motion, shadows and pickups respond. Each test lays its
 * course with Play, advances time with Run, Step or RunUntil, and then reads Hero, Track, Time or
 * the recorded Actions. Rows lie 18 units apart, so the first is landed on at z 18 and the second
 * at z 36. At 20 units a second a hop lasts 0.9 seconds, which is what the waiting times are
 * measured against.
 */
using static Zimbler.Player.PlayerController;

namespace Tests;

public sealed class JumpingTests : HeroTest
{
    [Theory]
    [InlineData(15f, 1f / 60f)]
    [InlineData(18f, 1f / 60f)]
    [InlineData(30f, 1f / 60f)]
    [InlineData(40f, 0.1f)]
    [InlineData(24f, 1f / 144f)]
    public void EveryHopEndsExactlyOnItsRowHoweverTheTrackRisesAndFalls(float speed, float dt)
    {
        // The mix covers level hops, a climb of 8, a drop of 9 and small steps, so arcs of
        // different shapes must all close on their row.
        float[] heights = [0, 0, 8, -1, -1, 2, 0];
        Play([.. heights.Select(height => new Row(Height: height))]);
        Hero.GameMinVelocity = speed;
        var landings = new List<Vector3>();
        // The position is taken inside the callback, at the moment of landing; read after the
        // frame, it could already belong to the next hop.
        Hero.CharacterActionCallback += action => landings.AddRange(action == eAction.Land ? [Hero.CurrentPlayerPosition] : []);

        // A fall ends the wait too, and then the shorter list of landings fails the comparison
        // instead of the wait going on.
        RunUntil(() => landings.Count == heights.Length || !Hero.GameRunning, dt: dt);

        // The comparison has no tolerance: at 15 units a second or at 40 with frames of 0.1
        // seconds, row 0 gives z 18 and row 6 gives z 126, with no error carried from hop to hop.
        Assert.Equal(heights.Select((height, row) => new Vector3(0f, height, RowData.Depth * (row + 1))), landings);
    }

    [Fact]
    public void ObserversHearTheNextJumpBeforeTheLandingAndNoJumpAtTheFinish()
    {
        Play(new Row(), new Row("Checkpoint"), new Row("Finish"));

        RunUntil(eAction.LevelComplete);

        // Read it by landings: row 0 gives Jump, Land; row 1 gives Checkpoint, Jump, Land; the
        // finish gives LevelComplete, Land without a Jump. The last Land is listed because the
        // frame that announces LevelComplete is carried through to its end.
        Assert.Equal(
            [eAction.Jump, eAction.Land, eAction.Checkpoint, eAction.Jump, eAction.Land, eAction.LevelComplete, eAction.Land],
            Actions);
    }

    [Fact]
    public void ALandingShortOfItsRowIsMadeUpForByTheNextArc()
    {
        Play(new Row(), new Row(Height: -5f), new Row());
        RunUntil(() => Feet.Z > 10f);
        // A flat platform at height 1.5 reaches from z 14 to 18 and catches the falling hero
        // early. It joins the first row's objects but keeps its place in the world.
        Block(new Vector3(0f, 1.5f, 16f), new Vector3(4f, 0f, 4f), HeroLayers.Platforms).Transform
            .SetParent(SceneObject.Find("/Level Data/Rows 01")!.Transform, keepWorldPose: true);

        RunUntil(eAction.Land);
        Assert.InRange(Feet.Z, 15.5f, 17f);
        // The landing near z 16 is excluded by the 17.9, so this waits for the one after it.
        RunUntil(() => Feet.Z > 17.9f && Hero.OnGround);

        // From about z 16 an arc of the usual 18 units would end near z 34; reaching exactly 36
        // shows that the next arc is aimed at its row and not given a fixed length.
        Assert.Equal(new Vector3(0f, -5f, 36f), Feet);
    }

    [Fact]
    public void AnEnemyUnderfootBouncesTheHeroWithoutMovingTheRows()
    {
        Play(new Row(null), new Row());
        // The first row has no platform, and the enemy's top lies at height 0 in its place, so the
        // enemy is the only thing there to come down on.
        Block(new Vector3(0f, -0.5f, 18f), new Vector3(4f, 1f, 4f), HeroLayers.Enemy);

        RunUntil(eAction.Bounce);

        Assert.Equal([eAction.Jump, eAction.Bounce], Actions);
        // A bounce must not count as a row reached, or the course would run one row ahead of the
        // hero.
        Assert.Equal(0, Track.RowCurrentIndex);
        Run(0.4f);
        Assert.True(Feet.Y > 3f);
    }

    [Fact]
    public void ATrampolineScoresAndSpeedsTheHeroUp()
    {
        Play(new Row(), new Row("Trampoline"), new Row());
        RunUntil(eAction.Land);
        Assert.Equal((0, 20f), (Hero.ScoreManager.LevelScore, Hero.CurrentVelocity));

        // Waits for a further Land, the one on the trampoline; the values before it show that a
        // normal row neither scores nor speeds up.
        RunUntil(eAction.Land);

        Assert.Equal((100, 21f), (Hero.ScoreManager.LevelScore, Hero.CurrentVelocity));
    }

    [Fact]
    public void InTheMiddleOfAHopAShadowLiesWhereTheHeroWillLand()
    {
        Play(new Row("Normal", 1f, 2f), new Row(null));
        BlobShadow shadow = Hero.GetComponentInChildren<LandingShadow>()!.GetComponent<BlobShadow>()!;
        // Halfway through the 0.9 seconds of the first hop, so the shadow's place is a forecast
        // and not the spot below the hero.
        Run(0.45f);
        Vector3 foretold = shadow.Transform.Position;
        Assert.True(shadow.Strength > 0.5f);

        RunUntil(eAction.Land);
        Assert.InRange(Vector3.Distance(foretold, Feet), 0f, 0.6f);

        // Nothing lies under the second hop, so the shadow must be gone by the time he dies.
        RunUntil(eAction.Death);
        Assert.Equal(0f, shadow.Strength);
    }

    [Fact]
    public void AfterABounceTheShadowLiesOnTheNextRow()
    {
        Play(new Row(null), new Row());
        Block(new Vector3(0f, -0.5f, 18f), new Vector3(4f, 1f, 4f), HeroLayers.Enemy);
        RunUntil(eAction.Bounce);
        BlobShadow shadow = Hero.GetComponentInChildren<LandingShadow>()!.GetComponent<BlobShadow>()!;

        Run(0.45f);

        // The bounce happens near z 18 with the row index unchanged, yet the shadow must already
        // lie at z 36, the row he bounces to.
        Assert.Equal((36f, true), (shadow.Transform.Position.Z, shadow.Strength > 0.5f));
    }

    [Fact]
    public void StopJumpingMakesTheNextLandingTheLast()
    {
        Play(Straight(3));
        Hero.StopJumping = true;

        // Two seconds would be enough for two hops, so standing at z 18 proves that the second was
        // not begun.
        Run(2f);

        Assert.Equal((eState.Stopped, new Vector3(0f, 0f, 18f)), (Hero.PlayerState, Feet));
    }

    [Fact]
    public void APauseHoldsTheHeroInTheAirAndAHitchCarriesHimATenthOfASecond()
    {
        Play(Straight(3));
        Run(0.6f);
        Vector3 before = Feet;

        Time.Scale = 0f;
        Run(1f);
        Assert.Equal(before, Feet);
        Time.Scale = 1f;
        // One frame of 5 seconds counts as 0.1 seconds: at 20 units a second that is the 2 units
        // expected below, not 100.
        Step(1, 5f);

        Assert.Equal(before.Z + 2f, Feet.Z, 1e-3f);
    }

    [Theory]
    [InlineData(1f / 60f)]
    [InlineData(1f / 20f)]
    public void SlowMotionLastsItsRealSecondsAtAnyFrameRate(float dt)
    {
        Play(Straight(3));
        Hero.SlowDownTime = 1f;

        Run(0.5f, dt);
        Assert.Equal(0.3f, Time.Scale, 0.02f);
        // 1.1 real seconds have now passed. Counted in slowed time, the one second would last over
        // three real ones and the scale would still be 0.3.
        Run(0.6f, dt);

        Assert.Equal(1f, Time.Scale);
    }

    [Fact]
    public void SlowMotionEndsWithTheRun()
    {
        Play(Straight(3));
        Hero.SlowDownTime = 2f;
        Run(0.5f);
        Assert.Equal(0.3f, Time.Scale, 0.02f);

        // No frame follows this call, so it must restore the scale and clear the remaining time
        // itself.
        Hero.LevelSummary();

        Assert.Equal((1f, 0f), (Time.Scale, Hero.SlowDownTime));
    }

    [Fact]
    public void AVolumeSlowsDownTheLeapThroughIt()
    {
        Play(Straight(3));
        BoxCollider volume = Block(Feet + new Vector3(0f, 0f, 6f), new Vector3(9f, 20f, 1f), HeroLayers.Triggers);
        volume.IsTrigger = true;
        volume.SceneObject.AddComponent<TriggerSlowMotion>();

        Run(0.8f);

        Assert.Equal(0.3f, Time.Scale, 0.02f);
    }

    [Fact]
    public void ALandingPullsThePickupsAroundItAndNoOthers()
    {
        Play(Straight(2));
        // The first two lie 2 units to either side and are pulled, secret route included; the
        // third is out of reach at 5, and the fourth is nearest but has neither pickup tag.
        PickupAttract[] things = [Pickup(2f, "Pickup_CoinSmall"), Pickup(-2f, "Pickup_SecretRoute"), Pickup(5f, "Pickup_CoinSmall"), Pickup(1f, "")];

        RunUntil(eAction.Land);

        Assert.Equal([true, true, false, false], things.Select(thing => thing.m_Target == Hero.ModelPosition));
    }

    [Fact]
    public void AMagnetPullsInTheMiddleOfAHopButLeavesSecretRoutesToBeFound()
    {
        Play(Straight(2));
        BoostManager.Instance.GetBoost<ConstantMagnet>()!.ToggleBoost(true);
        PickupAttract[] things = [Pickup(2f, "Pickup_CoinSmall"), Pickup(-2f, "Pickup_SecretRoute"), Pickup(1f, "Pickup_Resource")];

        // Stops short of the landing at z 18, because a landing pulls secret routes as well and
        // would hide what the magnet alone does.
        RunUntil(() => Feet.Z > 17f);

        Assert.Equal([true, false, true], things.Select(thing => thing.m_Target == Hero.ModelPosition));
    }

    /// <summary>Beside the first row.</summary>
    private static PickupAttract Pickup(float x, string tag) =>
        Block(new Vector3(x, 0f, 18f), Vector3.One, HeroLayers.PlayerCollect, tag).SceneObject.AddComponent<PickupAttract>();
}
