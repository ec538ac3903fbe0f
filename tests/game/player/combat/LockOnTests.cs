/*
 * Checks how the targeter picks a target, lets the lock ripen and lets go of it again. The tests
 * place enemies ahead of the running hero, step a few frames and read the locks, the tier of the
 * next one to shoot and the graphics that follow it. Where a lock must outlive the approach, the
 * enemy is made a child of the hero's root and travels with him.
 */
namespace Tests;

public sealed class LockOnTests : CombatTest
{
    [Fact]
    public void Only_what_is_in_the_cone_and_in_sight_is_locked_and_one_at_a_time()
    {
        Begin();
        // Three enemies that must stay free: one too far aside for its distance, one too far
        // ahead, and one enclosed by a block on the Track layer.
        Enemy(ahead: 20f, x: 3f);
        Enemy(ahead: 120f);
        Block(Enemy(ahead: 50f, y: 30f).TargetPosition, new Vector3(3f), HeroLayers.Track);
        Step(3);
        Assert.Empty(Locked);

        Dummy first = Enemy(ahead: 60f, x: 3f);
        Dummy second = Enemy(ahead: 70f);
        Step(3);
        Assert.Equal([first], Locked);

        RunUntil(() => Locked.Contains(second));
        // The first lock is kept until its target is almost upon him, between 3.5 and 5 units
        // before his feet, and only then does the second get its turn.
        Assert.InRange(first.TargetPosition.Z - Feet.Z, 3.5f, 5f);
        Assert.Equal(1, Markers);
    }

    /// <summary>Halfway along it is 2.6 wide to each side, and the point of an enemy 0.2.</summary>
    [Theory]
    [InlineData(2.72f, true)]
    [InlineData(2.92f, false)]
    public void The_edge_of_a_target_in_the_cone_is_enough(float x, bool locked)
    {
        // 2.6 and 0.2 make 2.8: at 2.72 the edge of the point still reaches into the cone, at 2.92
        // it does not.
        Begin();
        Enemy(ahead: 40f, x);
        Step(2);
        Assert.Equal(locked, Locked.Length == 1);
    }

    [Fact]
    public void In_the_intro_of_a_restart_he_neither_locks_nor_shoots()
    {
        Begin();
        Game.ResetGame();
        RunUntil(PlayerController.eAction.Revive);
        Run(0.5f);
        // The enemy is placed in the middle of the intro and is still free half a second later.
        // The lock then comes together with the change to LevelGameplay.
        Enemy(ahead: 40f);
        Run(0.5f);
        Assert.Equal((GameController.State.Intro, 0, false), (Game.state, Locked.Length, Shooting.CanShoot));
        RunUntil(() => Locked.Length == 1);
        Assert.Equal(GameController.State.LevelGameplay, Game.state);
    }

    [Fact]
    public void A_lock_ripens_with_quickening_beeps_while_marker_and_charger_follow()
    {
        Begin();
        Dummy enemy = Enemy(ahead: 75f, x: 2f);
        InputFeed.PointerMoved(0, new Vector2(300f, 200f));
        RunUntil(() => Locked.Length == 1);
        ThumbCharger charger = UIGameElements.ThumbCharger!;
        TargetGraphic marker = SceneObject.FindFirst<TargetGraphic>()!;
        List<AudioSource> sources = [];
        AudioPoolManager.Instance.GetComponentsInChildren(sources);
        // A source paired with its play count is one beep, so a sound that lasts several frames
        // counts once and a replay on the same source counts anew.
        HashSet<(AudioSource, int)> beeps = [];
        List<int> beepsAtEachTier = [];

        foreach (ThumbCharger.State charge in new[] { ThumbCharger.State.Low, ThumbCharger.State.Mid, ThumbCharger.State.High })
        {
            int before = beeps.Count;
            // A tier lasts these 36 frames. Charge and tier are compared at frame 18, in the
            // middle, where a change that comes a frame early or late does no harm.
            for (int frame = 0; frame < 36; frame++, Step())
            {
                beeps.UnionWith(sources.Where(source => source.Clip?.Path.Contains("beep") == true).Select(source => (source, source.PlayCount)));
                Assert.True(frame != 18 || (charger.Charge, Targeter.NextToShoot!.Tier) == (charge, (int)charge + 1));
            }

            beepsAtEachTier.Add(beeps.Count - before);
        }

        Assert.Equal([2, 1, 4], beepsAtEachTier);
        Vector2 seen = MainCamera.Instance.DefaultCamera.WorldToScreen(enemy.TargetPosition).AsVector2();
        Assert.InRange(Vector2.Distance(seen, Canvas.PixelsOf(marker.Transform).Centre), 0f, 0.1f);
        Assert.InRange(Vector2.Distance(new Vector2(300f, 200f), Canvas.PixelsOf(charger.Transform.GetChild(0)).Centre), 0f, 0.1f);
    }

    [Fact]
    public void A_ripe_lock_that_is_not_used_starts_over_after_five_seconds()
    {
        Begin();
        // At 20 units a second he would pass an enemy 40 ahead after two seconds. The lock is ripe
        // a little over one second in, so its five seconds run out between the two checks at 6 and
        // 6.5.
        Enemy(ahead: 40f).Transform.SetParent(Hero.TransformRoot);
        Run(6f);
        Assert.Equal(3, Targeter.NextToShoot!.Tier);
        Run(0.5f);
        Assert.Equal((1, 1), (Targeter.NextToShoot!.Tier, Markers));

        // An accuracy beyond the top still gives tier 3.
        Targeter.NextToShoot.SetAccuracy(4);
        Assert.Equal(3, Targeter.NextToShoot.Tier);
    }

    [Fact]
    public void Searching_and_holding_allocate_nothing()
    {
        Begin();
        // With room for two locks and the second enemy outside the cone, the targeter holds one
        // lock and goes on searching for another in the same frames.
        Targeter.MaxLockOns = 2;
        Enemy(ahead: 40f).Transform.SetParent(Hero.TransformRoot);
        Enemy(ahead: 20f, x: 4f).Transform.SetParent(Hero.TransformRoot);
        Run(3f);

        // The least of several stretches, because the runtime itself allocates now and then.
        long least = long.MaxValue;
        for (int stretch = 0; stretch < 6; stretch++)
        {
            long before = GC.GetAllocatedBytesForCurrentThread();
            Step(15);
            least = Math.Min(least, GC.GetAllocatedBytesForCurrentThread() - before);
        }

        Assert.Equal((0L, 1), (least, Locked.Length));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void The_end_of_the_run_takes_marker_and_charger_away(bool death)
    {
        Begin();
        Enemy(ahead: 60f);
        Run(0.2f);
        Assert.True(UIGameElements.ThumbCharger!.ShowThumbCharger);
        (death ? () => Hero.KillPlayer(ePlayerDeaths.Fall) : (Action)Hero.GoToMenu)();
        Step();
        Assert.Equal((0, false), (Markers, UIGameElements.ThumbCharger.ShowThumbCharger));
    }
}
