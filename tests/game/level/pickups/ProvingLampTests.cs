/*
 * Plays a course in which a glow-worm lights the way, fades, is picked up again and is put out
 * early. Play compares the light's remaining time with the reach the shader gets, using the reach
 * at row 4 as its measure.
 */
namespace Tests;

public sealed class ProvingLampTests() : ProvingTest("lamp")
{
    /// <summary>
    /// No active glow-worm counts as 0, so waiting for 0 also covers an effect that has been
    /// removed.
    /// </summary>
    private static float TimeLeft => QzPickupManager.Current!.GetActivePickup(typeof(PickupGlowWorm))?.TimeLeft ?? 0;

    private static float Reach => ShaderGlobals.Values.GetVector("_Lamp").W;

    [Journey(EnglishOnly = true)]
    public void Along() => PicturesAt((1.5f, "a glow-worm in the dark"), (3.5f, "his light"), (10.5f, "it fades"), (13.5f, "and is out"),
        (18.5f, "two reach further"), (20.5f, "bubbles"), (21.7f, "they put it out"));

    protected override void Play()
    {
        Player.PlayToRow(4);
        float early = Reach;
        Player.PlayToRow(9);
        Assert.InRange(Reach, 1, early - 5);
        Player.PlayToRow(14);
        Assert.Equal((0, 0), (TimeLeft, Reach));

        Player.PlayToRow(19);
        Assert.InRange(TimeLeft, 7, 14);
        Assert.True(Reach > early);
        Player.PlayUntil(() => TimeLeft == 0);
        Assert.True(SceneObject.FindFirst<GlowWormLight>()!.GetComponentInChildren<AudioSource>()!.IsPlaying);
        Player.PlayToFinish();
    }

    protected override void AssertProved() => Assert.Equal(0, TimeLeft);
}
