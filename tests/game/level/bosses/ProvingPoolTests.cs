/*
 * Plays the "pool" course, where tentacles stir a pool and their owner, a squid, appears later.
 * Play checks the water and the squid at two rows on the way to the finish, and AssertProved the
 * one hit expected by then.
 */
namespace Tests;

public sealed class ProvingPoolTests() : ProvingTest("pool")
{
    [Journey(EnglishOnly = true)]
    public void Along()
    {
        // Shooting is held back until the frightened squid has been pictured, as a hit would end
        // the scene early.
        Player.Gunner.Shoots = false;
        PicturesAt((2.5f, "a pool"), (3.7f, "tentacles"), (4.6f, "ripples"), (10.6f, "their owner"), (12.3f, "frightened"));
        Player.Gunner.Shoots = true;
        Player.Play(0.8f);
        Picture("hit");
        Player.Play(0.5f);
        Picture("dived");
    }

    protected override void Play()
    {
        Animator squid = SceneObject.Find("/Enemies/Squid")!.GetComponent<Animator>()!;
        Player.PlayToRow(5);
        // Layer 1 of the animator is still without weight at row 5 and has at least half by row
        // 12, so fright is blended in between.
        Assert.Equal(0, squid.GetLayerWeight(1));
        Mesh surface = SceneObject.Find("/Enemies/Pool/Surface")!.GetComponent<Renderer>()!.Mesh!;
        Assert.InRange(surface.Positions.Max(point => MathF.Abs(point.Y - BossWave2.RestHeight)), 0.2f, 4);

        Player.PlayToRow(12);
        Assert.InRange(squid.GetLayerWeight(1), 0.5f, 1);
        Player.PlayToFinish();
    }

    protected override void AssertProved() => Assert.Equal([0, 0, 1], Hero.ScoreManager.EnemyShotTiers);
}
