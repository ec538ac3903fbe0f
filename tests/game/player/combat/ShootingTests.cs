/*
 * Checks what happens between a lock and a hit: which input fires, what a hit costs the target and
 * earns the hero, and when no shot may leave the cannon. Most tests let a lock ripen for a chosen
 * time, press a key and then count bullets in flight, damage noted by the Dummy and score. Bullets
 * take time to arrive, so a count right after the press tells whether a shot was fired, and one
 * after a longer run tells what it did.
 */
namespace Tests;

public sealed class ShootingTests : CombatTest
{
    /// <summary>
    /// The waits end within tiers 1, 2 and 3. The damage equals the tier, and the points rise from
    /// 100 over 150 to 250. Each row also fires in another way.
    /// </summary>
    [Theory]
    [InlineData(Key.MouseLeft, 0.3f, 1, 100)]
    [InlineData(Key.MouseRight, 0.9f, 2, 150)]
    [InlineData(Key.Space, 1.5f, 3, 250)]
    public void A_shot_hurts_and_scores_by_the_ripeness_of_its_lock(Key key, float wait, int damage, int points)
    {
        Begin();
        Dummy enemy = Enemy(ahead: 70f);
        InputFeed.PointerDown(0, new Vector2(300f));
        Run(wait);
        // Holding the pointer down fires nothing; the shot comes with its release.
        Assert.Equal(0, Cannon.ActiveBullets);
        if (key == Key.MouseLeft)
        {
            InputFeed.PointerUp(0, new Vector2(300f));
        }
        else
        {
            Player.Press(key);
        }

        Run(2f);
        Assert.Equal([damage], enemy.Damage);
        Assert.Equal((points, 0, 0), (Score, Markers, Cannon.ActiveBullets));
    }

    /// <summary>
    /// At 10 frames a second a projectile covers a long way in one frame, at 144 very little, and
    /// neither may carry it past the target.
    /// </summary>
    [Theory]
    [InlineData("ProjectileShot", 10f)]
    [InlineData("ProjectileBomb", 30f)]
    [InlineData("ProjectilePaint", 144f)]
    public void No_shot_misses_a_target_that_swerves_behind_other_things(string kind, float framesPerSecond)
    {
        Begin();
        Cannon.SetProjectile(kind);
        Hero.GameMinVelocity = 40f;
        Dummy enemy = Enemy(ahead: 78f);
        Run(0.1f);
        // The two walls appear after the lock was made, for they would hide the enemy from the
        // search. One is a trigger on the Enemy layer, the other is solid track, and the shot has
        // to pass both.
        Block(new Vector3(0f, 15f, Feet.Z + 60f), new Vector3(40f, 40f, 1f), HeroLayers.Enemy).IsTrigger = true;
        Block(new Vector3(0f, 15f, Feet.Z + 55f), new Vector3(40f, 40f, 1f), HeroLayers.Track);
        Player.Press(Key.Space);
        RunUntil(() =>
        {
            enemy.Transform.Position = enemy.Transform.Position.WithX(4f * MathF.Sin(Time.Now * 5f));
            return enemy.Damage.Count == 1;
        }, 1.2f, 1f / framesPerSecond);
        Assert.Equal(kind, Cannon.CurrentProjectileName);
    }

    [Fact]
    public void Letting_go_of_the_mouse_in_a_pause_keeps_the_lock()
    {
        Begin();
        Enemy(ahead: 70f);
        // The pointer goes down before the pause and up during it. In the running game that
        // release would be a shot.
        InputFeed.PointerDown(0, new Vector2(300f));
        Run(0.1f);
        Player.Press(Key.Escape);
        Player.WaitFor<PausePopup>();
        InputFeed.PointerUp(0, new Vector2(300f));
        Step();
        Assert.Equal((0, true), (Cannon.ActiveBullets, Targeter.NextToShoot != null));
    }

    [Fact]
    public void A_double_click_that_ends_a_pause_keeps_the_lock()
    {
        Begin();
        Enemy(ahead: 70f);
        Run(0.1f);
        Player.Press(Key.Escape);
        Player.WaitFor<PausePopup>();
        Player.DoubleClicksAfter = 0.2f;
        Player.Click("Continue");
        Assert.Equal((0, true), (Cannon.ActiveBullets, Targeter.NextToShoot != null));
    }

    [Fact]
    public void Nothing_is_fired_without_a_lock_in_a_pause_or_before_a_level_has_been_finished()
    {
        BootToShip();
        Player.GoDown();
        RunUntil(() => Hero.GameRunning);
        Enemy(ahead: 70f);
        Run(0.1f);
        Player.Press(Key.Space);
        // The key was pressed with a target ahead but no level finished. From here on that reason
        // is gone, and the pause alone holds the shot back.
        GameProgress.Instance.HasPlayedFirstLevel = true;
        Time.Scale = 0f;
        Step();
        Player.Press(Key.Space);
        Assert.Equal(0, Cannon.ActiveBullets);

        Time.Scale = 1f;
        // Three presses give one bullet: a lock that has been shot at is not offered again while
        // its shot is under way.
        for (int i = 0; i < 3; i++)
        {
            Step();
            Player.Press(Key.Space);
        }

        Assert.Equal(1, Cannon.ActiveBullets);
    }

    [Fact]
    public void A_late_hit_scores_its_own_tier_and_leaves_the_next_lock_alone()
    {
        Begin();
        Dummy first = Enemy(ahead: 78f);
        Run(1.3f);
        LockOnTargeter.LockOn used = Targeter.NextToShoot!;
        Player.Press(Key.Space);
        // With its lock point switched off the first enemy cannot be locked again, so the freed
        // lock goes to the second one.
        first.Transform.GetChild(0).SceneObject.SetActive(false);
        Targeter.ClearLockOns();
        Enemy(ahead: 78f, x: 3f);
        Step(2);
        // The same LockOn object now serves another target while the first shot is still flying.
        // Its stamp tells the two uses apart, and the late hit must change neither the stamp nor
        // the readiness.
        Assert.Same(used, Targeter.NextToShoot);
        int stamp = used.Stamp;

        RunUntil(() => first.Damage.Count == 1);
        Assert.Equal((250, true, stamp), (Score, used.IsReadyToShoot, used.Stamp));
    }

    [Fact]
    public void Several_locks_are_shot_in_turn_without_waiting_for_the_hits()
    {
        Begin();
        Targeter.MaxLockOns = 3;
        Dummy[] enemies = [Enemy(ahead: 70f, x: -3f), Enemy(ahead: 70f), Enemy(ahead: 70f, x: 3f)];
        Step(3);
        // The count grows with each press, so no earlier shot has landed yet when the next one
        // leaves.
        for (int shots = 1; shots <= 3; shots++, Step())
        {
            Player.Press(Key.Space);
            Assert.Equal(shots, Cannon.ActiveBullets);
        }

        Run(1.2f);
        Assert.All(enemies, enemy => Assert.Single(enemy.Damage));
    }

    [Fact]
    public void A_plain_shot_has_its_own_damage_and_range_and_waits_for_the_cannon_to_cool()
    {
        Begin();
        Cannon.Shoot(Enemy(ahead: 20f), null, damage: 3, ignoreCoolDown: true);
        RunUntil(() => Cannon.ActiveBullets == 0);
        Dummy enemy = Enemy(ahead: 30f);
        Cannon.Shoot(enemy.TargetPosition - Hero.CurrentCannonPosition - Vector3.UnitZ, null, -1f, ignoreCoolDown: false);
        Run(0.3f);
        // This shot is refused because the cannon has not cooled since the one 0.3 seconds before;
        // the single bullet in flight is the earlier one.
        Cannon.FailShoot(Vector3.UnitY, null, 20f);
        Assert.Equal(1, Cannon.ActiveBullets);
        RunUntil(() => Cannon.ActiveBullets == 0);
        Assert.Equal([1], enemy.Damage);

        // Now the cannon has cooled and the shot leaves. It meets nothing, and with 20 as its
        // range it is gone between 0.2 and 0.3 seconds later.
        Cannon.FailShoot(Vector3.UnitY, null, 20f);
        Run(0.2f);
        Assert.Equal(1, Cannon.ActiveBullets);
        Run(0.1f);
        Assert.Equal(0, Cannon.ActiveBullets);
    }

    [Theory]
    [InlineData(ShootingSystem.eShootType.None, 0, 0)]
    [InlineData(ShootingSystem.eShootType.Tap, 1, 100)]
    [InlineData(ShootingSystem.eShootType.Aim, 1, 200)]
    public void The_other_ways_to_shoot_answer_a_click_on_the_target(ShootingSystem.eShootType type, int hits, int points)
    {
        Begin();
        Shooting.ShootType = type;
        Dummy enemy = Enemy(ahead: 70f);
        Step(3);
        // The point is taken in the same frame as the click, since the enemy moves across the
        // screen as he runs towards it.
        Vector2 pixel = MainCamera.Instance.DefaultCamera.WorldToScreen(enemy.TargetPosition).AsVector2();
        InputFeed.PointerDown(0, pixel);
        InputFeed.PointerUp(0, pixel);
        Run(1.2f);
        Assert.Equal((hits, points), (enemy.Damage.Count, Score));
    }

    [Fact]
    public void A_switch_is_locked_without_ripening_and_thrown_once()
    {
        Begin();
        TargetHandler target = Switch(ahead: 78f);
        Run(0.8f);
        // An enemy's lock begins at tier 1 and would have risen by now, whereas a switch stays at
        // 0.
        Assert.Equal(0, Targeter.NextToShoot!.Tier);
        Player.Press(Key.Space);
        // A second shot follows at the same switch. It reports null as struck, and the score stays
        // at the 50 points of one throw.
        Cannon.Shoot(target, struck => Assert.Null(struck), ignoreCoolDown: true);
        Run(1.2f);
        Assert.Equal(("Death", 50), (target.GetComponent<Animator>()!.GetState().Name, Score));
        Assert.Empty(Locked);
    }

    [Fact]
    public void A_plain_shot_does_not_spoil_a_switch_that_waits_for_a_skill()
    {
        Begin(Bugle);
        TargetHandler target = Switch(ahead: 70f, "bugle");
        Animator look = target.GetComponent<Animator>()!;
        Step(3);
        Player.Press(Key.Space);
        // The plain shot gets the harmless answer, and the switch must still be there for the
        // bugle once it has come within 24 units.
        RunUntil(() => look.GetState().Name == "HitNoDmg", 1f);
        RunUntil(() => target.TargetPosition.Z - Feet.Z < 24f);
        Player.Press(Key.S);
        RunUntil(() => look.GetState().Name == "Death", 2f);
    }
}
