/*
 * Checks the three skills from the gesture that asks for them to the state they leave behind.
 * Begin chooses the skill; a flick, its key or a direct call sets it off, and the tests then
 * follow its traces: the speed meter for the dash, the time scale for the bugle, the channelling
 * for the beam. The rows and courses built here put gaps, heights and finishes where a dash has to
 * cope with them or be refused.
 */
namespace Tests;

public sealed class SkillTests : CombatTest
{
    private static bool IconShown => Game.LevelHUD!.GetComponentInChildren<SkillIcon>()!.Shown;

    [Fact]
    public void Only_a_quick_long_flick_in_the_skills_direction_or_its_key_asks_for_it()
    {
        Begin(Blaster);
        int swipes = 0;
        ZimbleSkill.ActionSkillSwipe += () => swipes++;
        // Stopped input keeps the flicks from steering him, yet the skill still hears them.
        Hero.StopPlayerInput = true;
        // Each of these fails for one reason: too short, too slow, too slanting, the wrong way,
        // and the key of another skill.
        Flick(0f, -59f);
        Flick(0f, -200f, seconds: 1.2f);
        Flick(80f, -80f);
        Flick(0f, 200f);
        Player.Press(Key.W);
        Assert.Equal(0, swipes);

        Flick(20f, -100f);
        Assert.Equal((1, true), (swipes, Shooting.ChannelingSkill));
        // The beam is still being channelled, so a second request is not counted.
        Player.Press(Key.Down);
        Assert.Equal(1, swipes);

        Hero.SetActivatedSkill(Dash);
        Player.Press(Key.Up);
        Assert.Equal((2, true), (swipes, Hero.InDash));
    }

    [Theory]
    [InlineData(0, 0.1f, 30f)]
    [InlineData(2, 0.1f, 144f)]
    [InlineData(2, 0.5f, 60f)]
    [InlineData(2, 0.92f, 30f)]
    public void A_dash_from_any_point_of_a_hop_carries_him_over_a_gap_to_another_height(int row, float share, float framesPerSecond)
    {
        // The run starts on a row 0 before those listed. With row 2 he dashes from row 2, crosses
        // the gap at 3 and lands on the raised row 4.
        Play([.. Straight(row), new Row(null), new Row(Height: 2f), .. Straight(3)]);
        Player.FramesPerSecond = framesPerSecond;
        RunUntil(() => Feet.Z >= (row + share) * RowData.Depth);
        Player.Press(Key.W);
        Assert.Equal(6, Hero.ScoreManager.SpeedMeterLevel);

        RunUntil(PlayerController.eAction.Land, 1f / framesPerSecond);
        Assert.Equal((row + 2, false, 0), (Track.RowCurrentIndex, Hero.InDash, Hero.ScoreManager.SpeedMeterLevel));
        // He may touch down up to one unit before the start of the row and two behind it, at low
        // frame rates too.
        Assert.InRange(Feet.Z, (row + 2) * RowData.Depth - 1f, (row + 2) * RowData.Depth + 2f);
    }

    [Fact]
    public void A_dash_also_saves_him_from_a_long_leap_that_missed()
    {
        Play([new Row("TrampolineX2"), new Row(), new Row(null), .. Straight(4)]);
        // The trampoline in row 1 throws him two rows on, to row 3, which has no platform. At 3.1
        // he is already beyond the point where he should have landed.
        RunUntil(() => Feet.Z >= 3.1f * RowData.Depth);
        Assert.True(Hero.DashSkill());

        RunUntil(PlayerController.eAction.Land);
        Assert.Equal((5, 5f * RowData.Depth), (Track.RowCurrentIndex, Feet.Z));
    }

    [Fact]
    public void The_simulated_player_dashes_over_a_row_without_a_platform()
    {
        Play([.. Straight(2), new Row(null), new Row(X: 3f), .. Straight(3)]);
        // Nobody presses a key here: the simulated player has to see the gap himself, and the
        // platform behind it lies 3 to the side.
        Player.PlayToRow(5);
    }

    [Fact]
    public void A_dash_is_refused_during_a_dash_and_near_the_finish()
    {
        Begin();
        // The limit lies between 35 and 36.1 units before the finish. The nearer point must be
        // cleared first, or it would go on forbidding the dash.
        Hero.AddFinishPointPosition(Feet + Vector3.UnitZ * 35f);
        Assert.False(Hero.DashSkill());
        Hero.ResetFinishPointsPosition();
        Hero.AddFinishPointPosition(Feet + Vector3.UnitZ * 36.1f);
        Assert.True(Hero.DashSkill());
        Assert.False(Hero.DashSkill());
    }

    [Theory]
    [InlineData("ride")]
    [InlineData("arena")]
    public void Where_there_are_no_hops_there_is_no_dash(string kind)
    {
        AddFile("levels/trial.course", $"* {kind} finishable\nWide");
        StartLevel("trial");
        Player.Press(Key.W);
        Assert.Equal((false, false), (Hero.InDash, IconShown));
    }

    /// <summary>
    /// The columns are the level, the speed meter during the dash, the seconds until the icon
    /// returns, the dashes before that rest and the cost of the next level. Level 5 is the last, so
    /// its cost is 0 and its upgrade text empty.
    /// </summary>
    [Theory]
    [InlineData(0, 6, 8f, 1, 300)]
    [InlineData(1, 9, 8f, 1, 700)]
    [InlineData(2, 9, 7.5f, 1, 1400)]
    [InlineData(3, 9, 7.5f, 1, 2400)]
    [InlineData(4, 9, 7f, 1, 3600)]
    [InlineData(5, 9, 7f, 2, 0)]
    public void Each_level_of_the_dash_gives_what_its_text_says(int level, int speed, float rest, int uses, int nextCost)
    {
        Begin();
        GameProgress.Instance.HasPlayedFirstLevel = true;
        GameProgress.Instance.DashSkillLevel = level;
        // The skill takes over the changed level only when it is loaded again.
        Hero.ActivatedSkill.LoadSkillLevel();
        Assert.Equal((nextCost, level < 5, true), (Hero.UpgradeCost, Hero.UpgradeDetails != "", Hero.ActivatedSkill.Detail != ""));
        for (int use = 0; use < uses; use++)
        {
            RunUntil(PlayerController.eAction.Land);
            Assert.True(IconShown);
            Player.Press(Key.W);
            Assert.Equal(speed, Hero.ScoreManager.SpeedMeterLevel);
        }

        // The rest counts from the last dash. Steps of 0.1 seconds can notice the icon a step
        // late, which is why the range reaches further up than down.
        float used = Time.Now;
        RunUntil(() => IconShown, dt: 0.1f);
        Assert.InRange(Time.Now - used, rest - 0.05f, rest + 0.15f);
        // From level 3 on each dash brings three coins, so the two of level 5 make six.
        Assert.Equal(level < 3 ? 0 : 3 * uses, Game.CoinsCollected);
    }

    [Fact]
    public void Upgrades_are_paid_and_outlast_a_kill_together_with_the_choice()
    {
        Begin();
        Wallet.CurrencyCoins = 1400;
        // The stored choice does not change the skill in use, so both upgrades still go to the
        // dash. They cost 300 and 700 and leave 400 of the 1400.
        GameProgress.Instance.LastSkillActivated = Blaster;
        Hero.UpgradeSkill();
        Hero.UpgradeSkill();
        Player.Kill();
        Player.StartLevel(FirstLevelScene);
        Assert.Equal((400, 2, 2), (Wallet.CurrencyCoins, Hero.ZimbleSkills(Dash).SkillLevel, (int)GameProgress.Instance.DashSkillLevel));
        Assert.Equal(("SunBlaster", "Sun Blaster", 0), (Hero.ActivatedSkill.SkillName, Hero.ActivatedSkill.Title, Hero.UpgradeCost));
    }

    [Fact]
    public void The_bugle_strikes_all_just_ahead_in_slowed_time_and_gives_the_weapon_back()
    {
        Begin(Bugle);
        Cannon.SetProjectile("ProjectileBomb");
        // These stand up to 25 aside, far outside the cone, so the bugle goes by nearness and
        // needs no lock from the targeter.
        Dummy[] near = [Enemy(ahead: 20f, x: -25f), Enemy(ahead: 14f), Enemy(ahead: 26f, x: 12f)];
        Dummy far = Enemy(ahead: 40f);
        Player.Press(Key.S);
        Assert.False(IconShown);
        // Time is slow for about two seconds: still a quarter at 1.9, and normal again at 2.1.
        Run(1.9f);
        Assert.Equal(0.25f, Time.Scale);
        Run(0.2f);
        Assert.Equal((1f, "ProjectileBomb"), (Time.Scale, Cannon.CurrentProjectileName));
        Assert.All(near, enemy => Assert.Equal([3], enemy.Damage));
        Assert.Empty(far.Damage);
        Assert.Equal([0, 0, 3], Hero.ScoreManager.EnemyShotTiers);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Bugle_shots_that_hit_nothing_still_free_their_locks_and_the_weapon(bool cleared)
    {
        Begin(Bugle);
        Dummy[] enemies = [.. Enumerable.Range(0, 10).Select(i => Enemy(ahead: 25f, x: 10f + i))];
        Shooting.SonicBugleShoot();
        Assert.Equal(10, Cannon.ActiveBullets);
        // The targets vanish while all ten shots are in flight. Whether the shots run out or are
        // cleared, the next enemy must find a free lock.
        Array.ForEach(enemies, enemy => enemy.SceneObject.Destroy());
        if (cleared)
        {
            Cannon.ClearAll();
        }

        Run(2f);
        Dummy next = Enemy(ahead: 60f);
        Step(3);
        Assert.Equal([next], Locked);
        Assert.Equal(("ProjectileShot", 0), (Cannon.CurrentProjectileName, Score));
    }

    [Fact]
    public void The_beam_comes_after_the_channelling_and_passes_through_a_line_without_scoring()
    {
        Begin(Blaster);
        Dummy[] line = [Enemy(ahead: 45f, y: 1f), Enemy(ahead: 60f, x: 1.5f, y: 6f), Enemy(ahead: 200f, y: 1f)];
        Dummy aside = Enemy(ahead: 60f, x: 6f);
        Player.Press(Key.S);
        Run(0.5f);
        // A plain shot is refused while he channels.
        Player.Press(Key.Space);
        Assert.Equal((0, true), (Cannon.ActiveBullets, Shooting.ChannelingSkill));
        Run(2.8f);
        Assert.All(line, enemy => Assert.Equal([3], enemy.Damage));
        Assert.Equal((0, 0, true), (aside.Damage.Count, Score, Shooting.CanShoot));
    }

    [Theory]
    [InlineData(Dash, true)]
    [InlineData(Bugle, false)]
    [InlineData(Blaster, true)]
    public void No_skill_outlasts_the_run(int skill, bool death)
    {
        Begin(skill);
        // The dash answers to W, the other two to S, so pressing both starts whichever skill was
        // chosen.
        Player.Press(Key.W, Key.S);
        Assert.True(Hero.InDash || Time.Scale < 1f || Shooting.ChannelingSkill);
        (death ? () => Hero.KillPlayer(ePlayerDeaths.Fall) : (Action)Hero.LevelSummary)();
        Assert.Equal((false, 1f, false), (Hero.InDash, Time.Scale, Shooting.ChannelingSkill));
        // A beam still waiting for its channelling to end would appear after the run is over.
        Run(0.7f);
        Assert.Null(SceneObject.FindFirst<ProjectileSunBlaster>());
    }
}
