/*
 * Runs the "boosts" course with the boosts on and checks their effects one after another. Tour is
 * the shared path: the journey passes Picture to it, while Play passes an action that does nothing
 * and leaves the end result to AssertProved.
 */
namespace Tests;

public sealed class ProvingBoostsTests() : ProvingTest("boosts")
{
    private static LockOnTargeter Targeter => Hero.GetComponent<LockOnTargeter>()!;

    [Journey(EnglishOnly = true)]
    public void Along()
    {
        Player.StartLevel(Course);
        Tour(Picture);
    }

    [Fact]
    public void WithEveryBoostOnASteadyFrameAllocatesNothing()
    {
        Player.StartLevel(Course);
        // Lets the start settle, so that one-time allocations fall before the count is taken. The
        // counter covers only the current thread.
        Run(0.4f);

        long before = GC.GetAllocatedBytesForCurrentThread();
        Step(10);

        Assert.Equal(before, GC.GetAllocatedBytesForCurrentThread());
    }

    protected override void Play() => Tour(_ => { });

    protected override void AssertProved()
    {
        Assert.Equal(8, Game.CoinsCollected);
        Assert.Empty(BoostManager.Instance.ActiveBoosts);
        Assert.Null(SceneObject.FindFirst<ShieldPFX>());
    }

    private void Tour(Action<string> see)
    {
        (Player.Collects, Player.Gunner.Shoots, Player.Dodges) = (false, false, false);
        Player.PlayToRow(1);
        Assert.Equal((8, 1), (Hero.ScoreManager.SpeedMeterLevel, Hero.ShieldCount));
        // The follower has to stay near the hero without sitting inside him.
        Assert.InRange(Vector3.Distance(SceneObject.FindFirst<BoostFollow>()!.Transform.Position, Hero.ModelPosition.Position), 2f, 7f);
        see("all on");

        Player.PlayUntil(() => Targeter.Targets.Count == 3);
        Assert.All(Targeter.Targets, held => Assert.Equal(3, held.Tier));
        Player.Play(0.3f);
        see("three locks");

        Player.PlayUntil(() => Hero.ShieldCount == 0);
        Player.Play(0.12f);
        see("the bubble bursts");
        Assert.Contains(Audio.Voices.ToArray(), voice => voice.Clip.Name == "burst" && voice.Gain > 0f);
        // The effect object still exists at this point, but none of its renderers may be showing.
        Assert.Empty(SceneObject.FindFirst<ShieldPFX>()!.SceneObject.GetInterfacesInChildren<Renderer>(false));
        Player.PlayToFinish();
    }
}
