/*
 * Puts the shipped enemies on a short course and checks how they take hits, pop, catch the hero,
 * drop things, move and sound. Begin plays the course with the given words in row 7 and keeps its
 * roots in m_Level, which Enemies and the other searches read, so it has to run before them. Watch
 * does the same, then sets the hero back to the origin and returns the first enemy. The journeys
 * at the end take pictures instead of asserting.
 */
using static Zimbler.Player.PlayerController;

namespace Tests;

/// <summary>The shipped enemies, one at a time, on a short straight course.</summary>
public sealed class EnemyTests : CourseTest
{
    private SceneObject[] m_Level = [];

    /// <summary>
    /// Searched at each use, inactive objects included, so a popped enemy keeps its index.
    /// </summary>
    private List<EnemyHandler> Enemies => All<EnemyHandler>(m_Level);

    [Theory]
    [InlineData("HoveringBat", new[] { 1 })]
    [InlineData("Cactus", new[] { 1, 1, 1 })]
    [InlineData("Cactus", new[] { 2, 3 })]
    [InlineData("Earthworm", new[] { 3 })]
    public void ItPopsWhenItsLifeIsSpentAndIsWholeAgainAfterAReset(string kind, int[] damages)
    {
        EnemyHandler enemy = Watch($"{kind} shot hides:#sign Lamp#sign");
        SceneObject sign = All<ObjectReference>(m_Level).Single(thing => thing.ReferencedTypeName == "Lamp").SceneObject;
        // Three single hits spend the life of a Cactus; 2 + 3 is more than it has and must still
        // end at 0. Before each hit, the last one too, the enemy is a target and the sign stands.
        foreach (int damage in damages)
        {
            Assert.True(enemy.CanBeTargeted && sign.ActiveSelf);
            enemy.Hit(damage);
            Run(0.4f);
        }

        Assert.Equal((0, false, false, false), (enemy.GetCurrentLife(), enemy.CanBeTargeted, enemy.GetObject!.ActiveSelf, sign.ActiveSelf));
        // All looks into inactive objects as well, so the colliders of the hidden model are
        // covered.
        Assert.DoesNotContain(All<Collider>(enemy.SceneObject), collider => collider.Enabled);

        enemy.ResetObject();
        Assert.True(enemy.CanBeTargeted && enemy.GetObject.ActiveSelf);
        Assert.Equal(Vector3.One, enemy.GetObject.Transform.LocalScale);
        Assert.All(All<Collider>(enemy.SceneObject), collider => Assert.True(collider.Enabled));
    }

    [Fact]
    public void EachHitSwellsACactusMoreThanTheLast()
    {
        EnemyHandler cactus = Watch("Cactus");
        // The first hit adds 0.14 and the second 0.28. A third would spend its life.
        foreach (float size in new[] { 1.14f, 1.42f })
        {
            cactus.Hit(1);
            Run(0.3f);
            Near.Equal(new Vector3(size), cactus.GetObject!.Transform.LocalScale);
        }
    }

    [Theory]
    [InlineData("HoveringBat", ePlayerDeaths.Generic, false)]
    [InlineData("Cactus", ePlayerDeaths.Generic, false)]
    [InlineData("Earthworm", ePlayerDeaths.Generic, false)]
    [InlineData("Biclops", ePlayerDeaths.Generic, false)]
    [InlineData("Spider@2", ePlayerDeaths.Generic, false)]
    [InlineData("SuckerMine@2", ePlayerDeaths.Explode, false)]
    [InlineData("Cyclops", ePlayerDeaths.Explode, false)]
    [InlineData("HoleMonster", ePlayerDeaths.Eaten, true)]
    [InlineData("UFO", ePlayerDeaths.Abduct, true)]
    public void ItCatchesAHeroWhoRunsStraightOn(string kind, ePlayerDeaths death, bool pullsHimIn)
    {
        Begin(kind);
        // Without its load the saucer itself has to catch him, not a ball dropped in his way.
        // Where there is no dropper this does nothing.
        All<EnemyDropper>(m_Level).ForEach(dropper => dropper.m_ObjectList.Clear());

        RunUntil(() => !Hero.GameRunning);

        Assert.Equal((eState.Damaged, death), (Hero.PlayerState, Hero.DeathType));
        if (pullsHimIn)
        {
            // The pull goes on after the death: his model has to reach the maw within a second.
            Vector3 maw = All<AttractPlayer>(m_Level).Single().Transform.Position;
            RunUntil(() => Vector3.Distance(maw, Hero.ModelPosition.Position) < 0.3f, seconds: 1f);
        }
    }

    [Fact]
    public void TheBandOfAMineGoesWithIt()
    {
        EnemyHandler mine = Watch("SuckerMine");
        SceneObject band = mine.Transform.Find("Band")!.SceneObject;
        Assert.True(band.ActiveInHierarchy);

        mine.Hit(1);
        Step();

        Assert.False(band.ActiveInHierarchy);
    }

    [Fact]
    public void AHoleMonsterDoesNoHarmByNightAndIsNoTarget()
    {
        Begin("HoleMonster", "night");
        Player.Dodges = false;
        // Asserts at every step up to the finish that nothing is picked as a target, while the
        // hero, who does not dodge, runs straight on.
        Stepped += () => Assert.Null(Hero.GetComponent<LockOnTargeter>()!.NextToShoot);
        Player.PlayToFinish();
    }

    [Fact]
    public void UnderAShieldHePopsItAsWithARipeShot()
    {
        Begin("HoveringBat");
        Hero.ShieldCount = 1;

        RunUntil(() => Hero.PlayerState == eState.Finish);

        Assert.False(Enemies[0].GetObject!.ActiveSelf);
        // The collision counts as one pop in the last of the three tiers.
        Assert.Equal([0, 0, 1], Hero.ScoreManager.EnemyShotTiers);
    }

    [Fact]
    public void ADropFliesToTheHeroAndNoneOutlivesTheLevel()
    {
        Begin("Cactus");
        Step(2);
        EnemyHandler cactus = Enemies[0];
        Transform drops = Track.CollectablesGO!.Transform;
        // Not every pop drops something, so this revives and pops the cactus until a new child
        // appears, and fails after 50 tries.
        void PopUntilItDrops()
        {
            for (int before = drops.ChildCount, tries = 0; drops.ChildCount == before; tries++)
            {
                Assert.True(tries < 50, "It never drops anything.");
                cactus.ResetObject();
                cactus.Hit(3);
                Run(0.2f);
            }
        }

        PopUntilItDrops();
        // A drop may be of either resource, hence the sum.
        RunUntil(() => Game.Resource1Collected + Game.Resource2Collected == 1, seconds: 2.5f);

        PopUntilItDrops();
        // The second drop is still under way when the track ends, and one step later it must be
        // gone.
        Track.EndGeneratedTrack();
        Step();
        Assert.Equal(0, drops.ChildCount);
    }

    [Fact]
    public void ABallHopsAcrossRestsAndComesBackAboutTheSameMiddle()
    {
        BouncingEnemy ball = Watch("RedBall@1").GetComponent<BouncingEnemy>()!;
        ball.BounceStart();
        // Its middle is the 1 it was placed at, and it goes 4 to either side: to 5 and to -3.
        RunUntil(() => ball.Transform.Position.X == 5f, seconds: 2f);
        Run(0.8f);
        Assert.Equal(5f, ball.Transform.Position.X);
        // It has rested for 0.8 seconds without moving; 0.55 later it is passing the middle on its
        // way back.
        Run(0.55f);
        Assert.InRange(ball.Transform.Position.X, 0.5f, 1.5f);

        ball.BounceStop();
        ball.ResetObject();
        Assert.Equal(-3f, ball.Transform.Position.X);
    }

    [Fact]
    public void ABallThatFallsOutlivesItsSaucerAndTheOneInTheHoldNeverComes()
    {
        EnemyHandler saucer = Watch("UFO");
        EnemyDropper dropper = All<EnemyDropper>(m_Level).Single();
        dropper.Drop();
        Run(0.3f);

        // The first ball is already falling when the saucer pops; the Drop after that must release
        // nothing.
        saucer.Hit(1);
        dropper.Drop();
        Run(1f);

        // In order: the popped saucer, the ball that fell, the ball left in the hold.
        Assert.Equal([false, true, false], Enemies.Select(enemy => enemy.CanBeTargeted));
        // The ball lands two rows before the saucer's row 7, at the height of the platform, and
        // has moved off the middle.
        Assert.Equal((0f, 5 * RowData.Depth), (MathF.Round(Enemies[1].Transform.Position.Y, 2), Enemies[1].Transform.Position.Z));
        Assert.NotEqual(0f, Enemies[1].Transform.Position.X);
        Assert.True(Enemies[1].GetObject!.GetComponent<Collider>()!.Enabled);
    }

    [Fact]
    public void ABallThatNeedsNoFallLiesOnThePlatformAtOnce()
    {
        Watch("UFO");
        EnemyDropper dropper = All<EnemyDropper>(m_Level).Single();
        dropper.m_InstantFall = true;

        // No step runs between this and the check, so the ball has to be in place when Drop
        // returns.
        dropper.Drop();

        Transform ball = dropper.m_ObjectList[0]!;
        Assert.Equal((0f, true), (MathF.Round(ball.Position.Y, 2), ball.SceneObject.ActiveSelf));
    }

    [Fact]
    public void ASaucerOverNothingKeepsItsBall()
    {
        // The platform of that row is at 0, so at 30 there is nothing below to drop a ball on.
        Watch("UFO@30");
        All<EnemyDropper>(m_Level).Single().Drop();

        ExpectError("Issue with playloads");
        Assert.False(Enemies[1].SceneObject.ActiveSelf);
    }

    [Fact]
    public void ABiclopsIsDeadWhenBothHeadsAre()
    {
        Watch("Biclops shot");
        TriggerEvent heard = All<EnemyReference>(m_Level).Single().GetComponent<TriggerEvent>()!;

        Enemies[1].Hit(1);
        Run(0.5f);
        Assert.False(heard.HasFired);
        Assert.InRange(Enemies[0].TargetPosition.Y, 1f, 1.5f);

        Enemies[0].Hit(1);
        // The event fires within the second Hit itself, without a further step.
        Assert.True(heard.HasFired);
    }

    [Fact]
    public void ItRattlesInGoodTimeAndItsPopIsHeardWithoutClipping()
    {
        static bool Sounds(string clip) => Audio.Voices.ToArray().Any(voice => voice.Clip.Name == clip && voice.Gain > 0f);
        Begin("Cactus@4");
        RunUntil(() => Sounds("rattle"));
        // Distance over speed gives the seconds until he arrives; at 22 units a second, 1.5
        // seconds are 33 units.
        Assert.InRange((Enemies[0].TargetPosition.Z - Hero.CurrentPlayerPosition.Z) / Hero.CurrentVelocity, 1.4f, 1.55f);
        RunUntil(() => Sounds("growl"), seconds: 1.4f);

        Hero.SetPositionAndOrientation(Vector3.Zero);
        Run(1f);
        var tape = new SoundTape();
        // The tape starts before the hit, so its times count from the pop; after that it follows
        // once per step.
        tape.Follow();
        Enemies[0].Hit(3);
        for (int frame = 0; frame < 30; frame++)
        {
            Step();
            tape.Follow();
        }

        float[] heard = Hearing.Left(tape.Frames);
        // The pop itself comes 0.17 to 0.27 seconds after the hit and has to stand out by more
        // than 6 from what leads up to it.
        Assert.True(heard.Between(0.17, 0.27).Loudness() > heard.Between(0, 0.14).Loudness() + 6);
        Assert.True(heard.Peak() < SoundMix.Ceiling);
    }

    [Fact]
    public void EnemiesThatWaitForHimAllocateNothing()
    {
        Watch("Bat RedBall Cactus Cyclops Earthworm HoleMonster Spider Biclops SuckerMine UFO");
        // Runs for three seconds first, so that what is allocated at the start stays out of the
        // count. After that, 120 steps must not allocate a single byte on this thread.
        Run(3f);

        long before = GC.GetAllocatedBytesForCurrentThread();
        Step(120);

        Assert.Equal(before, GC.GetAllocatedBytesForCurrentThread());
    }

    [Journey(Once = true)]
    public void FromSixtyUnits()
    {
        foreach (string line in new[] { "HoveringBat@-16,0,-9 RedBall@-4 Cactus Cyclops@8 Earthworm@15", "HoleMonster@-17 Spider@-11 Biclops SuckerMine@8,0,-9 Bat@17,0,-9" })
        {
            Restart();
            // The words follow a Wide in the same row, so the leading | adds four more platforms
            // beside it for the line-up to stand on.
            Begin($"| Wide -16 | Wide 16 | Wide -8 | Wide 8 | {line}");
            Hero.GetComponent<LockOnTargeter>()!.Enabled = false;
            // Row 7 lies at z 126, so the picture is taken just past 66.
            RunUntil(() => Hero.CurrentPlayerPosition.Z > 7 * RowData.Depth - 60f);
            Picture("line-up");
        }
    }

    [Journey(Once = true)]
    public void Caught()
    {
        foreach (string kind in new[] { "HoleMonster", "UFO" })
        {
            Restart();
            Begin(kind);
            // As in the test above, no ball may catch him before the saucer does.
            All<EnemyDropper>(m_Level).ForEach(dropper => dropper.m_ObjectList.Clear());
            RunUntil(() => !Hero.GameRunning);
            foreach (string moment in new[] { "caught", "pulled", "gone" })
            {
                Run(0.28f);
                Picture($"{kind} {moment}");
            }
        }
    }

    [Journey(Once = true)]
    public void Asleep()
    {
        Begin("HoleMonster Bat@6", "night");
        RunUntil(() => Hero.CurrentPlayerPosition.Z > 6.2f * RowData.Depth);
        Picture("snoring");
    }

    /// <summary>
    /// The rows before the enemies give him a run-up: at 22 units a second, z 126 is about 5.7
    /// seconds away.
    /// </summary>
    private void Begin(string words, string settings = "") =>
        m_Level = Play($"* run speed:22 {settings}\nStartLine\nWide\nWide\nWide\nWide\nWide\nWide\nWide {words}\nWide\nFinish");

    /// <summary>The hero stays on the start line.</summary>
    private EnemyHandler Watch(string words)
    {
        Begin(words);
        Hero.SetPositionAndOrientation(Vector3.Zero);
        Step(2);
        return Enemies[0];
    }
}
