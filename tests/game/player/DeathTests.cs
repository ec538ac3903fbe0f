/*
 * Plays short tracks in the whole game to check what kills the hero, what saves him, and how he,
 * the camera and the saved data come out of it. Play builds the rows and stops at the first jump;
 * from there a test places walls or changes a platform and runs on until an announced action. Rows
 * lie 18 units apart and he runs at 20 units a second, which gives most of the expected places and
 * times.
 */
using static Zimbler.Player.PlayerController;

namespace Tests;

public sealed class DeathTests : HeroTest
{
    [Fact]
    public void AMissedPlatformIsAFallAndTheHeroRunsOnFromTheCheckpoint()
    {
        // The last platform lies 12 units aside, out of his reach. The checkpoint is row 2, so he
        // revives at Z = 2 * 18 = 36 and lands next at 54, still at the checkpoint's X of 1.
        Play(new Row(), new Row("Checkpoint", 1f, 2f), new Row(Height: 2f), new Row(X: 12f, Height: 2f));

        RunUntil(eAction.Death);
        Assert.Equal(ePlayerDeaths.Fall, Hero.DeathType);
        Assert.InRange(Feet.Y, -7f, -5.9f);
        RunUntil(eAction.Revive);
        Assert.Equal((eState.Stopped, new Vector3(1f, 2f, 36f)), (Hero.PlayerState, Feet));
        RunUntil(eAction.Land);

        Assert.Equal(new Vector3(1f, 2f, 54f), Feet);
    }

    [Theory]
    [InlineData("ObstacleIndestructable", HeroLayers.Track, 1, ePlayerDeaths.Generic, 1)]
    [InlineData("ObstacleHeavyEnemy", HeroLayers.Enemy, 1, ePlayerDeaths.Generic, 1)]
    [InlineData("ObstacleLava", HeroLayers.Track, 0, ePlayerDeaths.Lava, 0)]
    [InlineData("ObstacleEaten", HeroLayers.Enemy, 0, ePlayerDeaths.Eaten, 0)]
    [InlineData("ObstacleEaten", HeroLayers.Enemy, 2, null, 1)]
    [InlineData("Projectile_Fire", HeroLayers.EnemyProjectile, 0, ePlayerDeaths.Explode, 0)]
    [InlineData("Projectile_Normal", HeroLayers.EnemyProjectile, 1, null, 0)]
    [InlineData("ObstacleBreakable", HeroLayers.Track, 0, null, 0)]
    [InlineData("ObstacleLava", HeroLayers.PlayerCollect, 0, null, 0)]
    public void WhatAThinWallDoesDependsOnItsTagItsLayerAndTheShields(string tag, int layer, int shields, ePlayerDeaths? death, int left)
    {
        // A null death means that he still runs. Shields do not help against the indestructible
        // wall or the heavy enemy and are not used up by them, while being eaten or shot costs
        // one. The lava tag kills on the track's layer but not on the collectables'.
        Play(Straight(2));
        Hero.ShieldCount = shields;
        // In steps of 0.1 s he covers 2 units, so a wall 0.01 deep would be missed by a check of
        // his end positions alone.
        Block(new Vector3(0f, 0f, 6f), new Vector3(9f, 20f, 0.01f), layer, tag);

        Run(0.5f, 0.1f);

        Assert.Equal((death, left), (Hero.GameRunning ? null : (ePlayerDeaths?)Hero.DeathType, Hero.ShieldCount));
    }

    /// <summary>At 20 units a second, one after 0.4 s and one after 1.6 s.</summary>
    [Fact]
    public void AfterAHitTheShieldLeavesHimAMomentOfImmunity()
    {
        Play(Straight(4));
        Hero.ShieldCount = 1;
        float[] places = [6f, 14f, 38f];
        Array.ForEach(places, z => Block(new Vector3(0f, 0f, z), new Vector3(9f, 20f, 0.01f), HeroLayers.Enemy, "ObstacleEnemy"));

        RunUntil(eAction.Death);

        // The wall at 6 takes the shield and the one at 14 falls within the immunity, so a death
        // near 38 shows both that it works and that it ends.
        Assert.InRange(Feet.Z, 36f, 38f);
    }

    [Theory]
    [InlineData("Flip", false)]
    [InlineData("FlipThorny", true)]
    public void OnlyTheThornySideOfAFlipPlatformKills(string platform, bool kills)
    {
        Play(new Row(platform), new Row(), new Row());

        Run(1.5f);

        Assert.Equal(kills ? ePlayerDeaths.Explode : null, Actions.Contains(eAction.Death) ? Hero.DeathType : (ePlayerDeaths?)null);
    }

    [Fact]
    public void ABreakablePlatformStartsNoJumpAndTheHeroFallsThrough()
    {
        Play(new Row("Small"), new Row(), new Row());
        // Play stops at the first jump, so the platform becomes breakable before he lands on it.
        Track.GetPlatform("Small")!.m_PlatformProperty = ePlatformProperty.Breakable;
        RunUntil(eAction.Land);

        // Rising above 0.5 would mean that he had jumped after all; the run then stops and the
        // check below fails.
        RunUntil(() => Actions.Contains(eAction.Death) || Feet.Y > 0.5f);

        Assert.Equal((eState.Damaged, ePlayerDeaths.Fall), (Hero.PlayerState, Hero.DeathType));
    }

    /// <summary>He dashes out of the fall through a platform that breaks, and once more out of the next.</summary>
    [Theory]
    [InlineData(-0.5f)]
    [InlineData(-4f)]
    public void WhoFallsThroughABreakablePlatformCanSaveHimselfWithADash(float depth)
    {
        Play(new Row("Small"), new Row(), new Row(), new Row());
        Track.GetPlatform("Small")!.m_PlatformProperty = ePlatformProperty.Breakable;
        RunUntil(eAction.Land);
        RunUntil(() => Feet.Y < depth);

        // From either depth the dash must bring him back up to height 0 on the row after the
        // broken one, at 2 * 18 = 36.
        Assert.True(Hero.DashSkill());
        RunUntil(eAction.Land);

        Assert.Equal(new Vector3(0f, 0f, 36f), Feet);
    }

    [Fact]
    public void ADeathIsSavedAtOnceSoThatKillingTheGameDoesNotUndoIt()
    {
        Play(new Row(), new Row(null));
        RunUntil(eAction.Land);
        // The test asks for no save itself, so the score can outlast the restart only if the death
        // wrote it.
        Game.CurrentLevelField!.PersistentData.RegisterHighScore(4321);
        RunUntil(eAction.Death);
        Step(2);

        Restart();
        Boot();
        RunUntil(GameController.State.Intro);

        Assert.Equal(4321, Game.CurrentLevelField!.PersistentData.HighScore);
    }

    [Fact]
    public void SteeringIntoAWallIsACrash()
    {
        PlayUntilSteering();
        // The wall's near face is at X = 1.5, beside his lane. Running along it is harmless, which
        // the first check proves before he steers right.
        Block(new Vector3(2f, 0f, 50f), new Vector3(1f, 20f, 100f), HeroLayers.Track);
        Run(0.2f);
        Assert.True(Hero.GameRunning);

        InputFeed.KeyDown(Key.Right);
        RunUntil(eAction.Death);

        Assert.Equal(ePlayerDeaths.Generic, Hero.DeathType);
    }

    [Fact]
    public void InTheIntroOfARestartHeNeitherJumpsNorDashes()
    {
        Play(Straight(3));
        // Cleared so that the list below holds the restart's actions alone, in their order.
        Actions.Clear();
        Game.ResetGame();
        RunUntil(eAction.Revive);
        Run(1f);
        Player.Press(Key.W);
        Assert.Equal((GameController.State.Intro, false), (Game.state, Hero.InDash));

        RunUntil(eAction.Land);

        Assert.Equal([eAction.StartLevel, eAction.Revive, eAction.Jump, eAction.Jump, eAction.Land], Actions);
    }

    [Theory]
    [InlineData(2.2f)]
    [InlineData(5f)]
    public void ARestartMayLoadForLongerThanItsIntroLasts(float seconds)
    {
        Play(Straight(3));
        Hero.KillPlayer(ePlayerDeaths.Fall);
        Track.EndGeneratedTrack();
        // Without this the pending resume would start the loading by itself, and the intro could
        // not run for the given time first.
        Game.CancelInvoke(nameof(GameController.ResumeGame));
        Game.SetState(GameController.State.Intro);
        Run(seconds);

        Game.ResumeGame_StartLoadInvoke(Colour.Black);
        RunUntil(GameController.State.LevelGameplay);
        RunUntil(eAction.Land);

        Near.Equal(new Vector3(0f, 0f, 18f), Feet);
        Assert.False(Hero.StopPlayerInput);
    }

    [Fact]
    public void AHeroHiddenByHisDeathIsSeenAgainAfterIt()
    {
        Play(Straight(2));
        SceneObject model = Hero.CharacterHandler!.m_MeshTransform.SceneObject;

        Hero.KillPlayer(ePlayerDeaths.Laser);
        // The second kill comes while he is already dead: the first cause stands, and one Death is
        // announced.
        Hero.KillPlayer(ePlayerDeaths.Fall);
        Assert.Equal((ePlayerDeaths.Laser, false), (Hero.DeathType, model.ActiveSelf));
        RunUntil(eAction.Jump);

        Assert.True(model.ActiveSelf);
        Assert.Equal([eAction.Death, eAction.Revive, eAction.Jump], Actions);
    }

    [Theory]
    [InlineData(ePlayerDeaths.Fall, "FollowDrop")]
    [InlineData(ePlayerDeaths.Liquid, "FollowWaterDeath")]
    public void TheCameraGoesDownWithTheHero(ePlayerDeaths death, string camera)
    {
        Play(Straight(2));
        Hero.KillPlayer(death);
        Assert.Equal($"CameraBehavior_{camera}", CameraController.Instance.CurrentBehaviour!.SceneObject.Name);
    }

    [Fact]
    public void TheViewIsSteadyAgainAfterADeathInALongLeap()
    {
        // The leap passes over the gaps and finds no platform at its end, so he dies while the
        // view is still moving with it.
        Play(new Row("TrampolineX2"), new Row(null), new Row(null));
        RunUntil(eAction.Death);
        RunUntil(eAction.Jump);
        Step();
        float height = Cameras.MainCameraTransform.Position.Y;

        // A lift left over from the leap would show as a drift in the camera's height during this
        // time.
        Run(0.4f);

        Assert.Equal(height, Cameras.MainCameraTransform.Position.Y, 0.01f);
    }

    [Fact]
    public void AVolumeHearsOnceThatTheHeroEntersAndOnceThatHeLeaves()
    {
        Play(Straight(2));
        // The volume reaches from Z 5 to 13. A step of 0.05 s moves him 1 unit, so each call must
        // come within one step of a face.
        BoxCollider volume = Block(new Vector3(0f, 0f, 9f), new Vector3(9f, 20f, 8f), HeroLayers.Triggers);
        List<float> heardAt = volume.SceneObject.AddComponent<Volume>().HeardAt;

        Run(1f, 0.05f);

        Assert.Collection(heardAt, entered => Assert.InRange(entered, 4f, 5f), left => Assert.InRange(left, 13f, 14f));
    }

    /// <summary>
    /// Notes where the hero is at each call. Nothing here calls the two methods directly; they are
    /// reached through Callable, so keep their names.
    /// </summary>
    private sealed class Volume : Component
    {
        public List<float> HeardAt { get; } = [];

        [Callable]
        private void OnTriggerEntered() => HeardAt.Add(Feet.Z);

        [Callable]
        private void OnTriggerLeft() => HeardAt.Add(Feet.Z);
    }
}
