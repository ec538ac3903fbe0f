/*
 * Checks the effects around the hero and the time and scene helpers. The first three tests play a
 * run and look at which effect objects are active after a death or during a dash; the journeys
 * among them also take pictures. The others spawn a TimeSlower or SceneTransposer by itself and
 * read the time scale or positions frame by frame.
 */
namespace Tests;

public sealed class HeroEffectTests : HeroTest
{
    private static Transform Pack => JetPack.Instance.Transform.GetChild(0);

    [Journey(Once = true)]
    public void EachDeathHasAnEffectOfItsOwn()
    {
        Play(Straight(4));
        HashSet<Transform> shown = [];
        foreach (ePlayerDeaths death in Enum.GetValues<ePlayerDeaths>())
        {
            RunUntil(() => Hero.GameRunning);
            Run(0.25f);
            Hero.KillPlayer(death);
            Run(0.3f);
            Picture($"{death}");
            // Effects hang either under their own root or on his body. Single demands that exactly
            // one is active, so the effect of the previous death must be gone by now.
            Transform[] effects = [.. Hero.DeathEffectsRoot.Children, .. Hero.CollisionTransform.Children];
            shown.Add(effects.Single(effect => effect.SceneObject.ActiveSelf));
        }

        Assert.Equal(8, shown.Select(effect => effect.Name).Distinct().Count());
    }

    [Journey(Once = true)]
    public void TheJetPackRidesOnHisBackUntilTheDashHasLanded()
    {
        PlayUntilSteering();
        RunUntil(PlayerController.eAction.Land);
        Assert.False(Pack.SceneObject.ActiveSelf);

        Player.Press(Key.W);
        // The pack is visible from the key press on, but counts as on only when it has grown.
        RunUntil(() => JetPack.Instance.IsJetPackOn);
        Run(0.2f);
        Picture("climbing");
        Assert.InRange(Vector3.Distance(Pack.Position, Feet), 0.3f, 2.5f);
        Assert.All(Pack.SceneObject.GetInterfacesInChildren<ParticleSystem>(false), flames => Assert.True(flames.Count > 0));

        // At the moment of landing the pack is still there; it disappears within the next 0.2
        // seconds.
        RunUntil(() => !Hero.InDash);
        Assert.True(Pack.SceneObject.ActiveSelf);
        Run(0.2f);
        Assert.False(Pack.SceneObject.ActiveSelf);
    }

    [Fact]
    public void ADeathTakesOffAJetPackThatIsStillGrowing()
    {
        PlayUntilSteering();
        Player.Press(Key.W);
        Assert.Equal((true, false), (Pack.SceneObject.ActiveSelf, JetPack.Instance.IsJetPackOn));

        Hero.KillPlayer(ePlayerDeaths.Fall);

        Assert.False(Pack.SceneObject.ActiveSelf);
    }

    [Fact]
    public void TimeSlowsInTwoStepsAndComesBackInGrowingOnes()
    {
        Spawn<TimeSlower>().SlowDownTime(0.1f, 20f, 1f, 0.8f);

        List<double> scales = [];
        for (int frame = 0; frame < 60; frame++)
        {
            Step();
            scales.Add(Math.Round(Time.Scale, 3));
        }

        // On the way back the steps are about 0.021, 0.027 and 0.033, each 1 / 0.8 = 1.25 times
        // the one before.
        Assert.Equal([0.333, 0.1, 0.121, 0.148, 0.181], scales.Where(scale => scale < 1).Distinct().Take(5));
        Assert.Equal(1, scales[^1]);
    }

    [Fact]
    public void ASlowDownOfEverSmallerStepsEndsTooButWaitsInAPause()
    {
        Spawn<TimeSlower>().SlowDownTime(0f, 1f, 1f, 0.8f);
        Run(1f);
        float scale = Time.Scale;
        Assert.InRange(scale, 0.1f, 0.9f);

        // A scale of 0 set from outside is a pause, which the slower must leave alone. Once the
        // old scale is back it goes on slowing from there.
        Time.Scale = 0f;
        Run(5f);
        Assert.Equal(0f, Time.Scale);
        Time.Scale = scale;
        Step(5);
        Assert.True(Time.Scale < scale);

        Run(10f);
        Assert.Equal(1f, Time.Scale);
    }

    [Fact]
    public void ASceneShiftsBackWhenItsFocusReachesTheDistance()
    {
        SceneTransposer scene = Spawn<SceneTransposer>();
        Transform focus = Spawn<Body>("Focus", scene.Transform).Transform;
        Transform other = Spawn<Body>("Other", scene.Transform).Transform;
        (scene.gameSceneRoot, scene.focusObject) = (scene.Transform, focus);

        focus.LocalPosition = new Vector3(0f, 0f, 49.9f);
        Step();
        Assert.Equal(Vector3.Zero, other.Position);
        // The shift comes at exactly 50, not only beyond it. It moves the whole root, so the focus
        // returns to the origin and its neighbour goes to -50.
        focus.LocalPosition = new Vector3(0f, 0f, 50f);
        Step();

        Assert.Equal((Vector3.Zero, new Vector3(0f, 0f, -50f)), (focus.Position, other.Position));
    }
}
