namespace Tests;

public sealed class ProvingLampTests() : ProvingTest("lamp")
{
    [Journey(EnglishOnly = true)]
    public void Along() => PicturesAt((2.5f, "a glow-worm in the dark"), (4.5f, "his light"), (11.5f, "it lasts longer with two"), (13.5f, "put out"));

    protected override void Play()
    {
        Player.PlayToRow(5);
        Assert.InRange(TimeLeft, 1, 7);
        Player.PlayToRow(7);
        Assert.InRange(TimeLeft, 7, 14);
        Player.PlayToRow(13);
        Assert.Equal(0, TimeLeft);
        Player.PlayToRow(17);
        Assert.True(TimeLeft > 0);
        Player.PlayToFinish();
    }

    /// <summary>It goes out by itself.</summary>
    protected override void AssertProved() => Player.WaitUntil(() => !QzPickupManager.Current!.HasActivePickup(typeof(PickupGlowWorm)));

    private static float TimeLeft => QzPickupManager.Current!.GetActivePickup(typeof(PickupGlowWorm))?.TimeLeft ?? 0;
}
