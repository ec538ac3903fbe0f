namespace Tests;

public sealed class ProvingPaintTests() : ProvingTest("paint")
{
    private static List<PaintPlatformHandler> Slabs => [.. LevelHelpers.GetLevelRoot()!.SceneObject.GetInterfacesInChildren<PaintPlatformHandler>(true)];

    [Journey(EnglishOnly = true)]
    public void Along() => PicturesAt((1.5f, "slabs"), (2.4f, "the shot"), (2.8f, "the splash"), (4.3f, "painted"), (7.2f, "the next"), (15.3f, "many"));

    [Fact]
    public void AResetMakesASlabATargetAgainAtItsFirstHeight()
    {
        StartLevel(Course);
        PaintPlatformHandler slab = Slabs[0];
        Transform moving = slab.Transform.Find("Slab")!;

        slab.Hit(1);
        slab.Hit(1);
        Run(0.5f);
        Assert.Equal((0f, 1f, HeroLayers.Platforms), (moving.Position.Y, moving.Up.Y, moving.SceneObject.Layer));
        Assert.Equal(4, PaintManager.Instance.ActivePaintSplats.Count);
        Assert.All(PaintManager.Instance.ActivePaintSplats, splat => Assert.Contains(MathF.Round(splat.Transform.Position.X), new float[] { -6, -4, -2, 0, 2, 4 }));

        slab.ResetObject();
        slab.ResetObject();
        Assert.Equal((7f, true), (moving.Position.Y, slab.CanBeTargeted));
        Assert.Equal(3, PaintManager.Instance.ActivePaintSplats.Count);
    }

    [Fact]
    public void NoSplatOutlivesItsLevel()
    {
        StartLevel(Course);
        Slabs[0].Hit(1);
        Run(0.5f);
        Slabs[1].Hit(1);

        Track.EndGeneratedTrack();
        Run(0.4f);

        Assert.Empty(PaintManager.Instance.ActivePaintSplats);
        Assert.Equal(24, PaintManager.Instance.Transform.Find("Store")!.ChildCount);
    }

    protected override void AssertProved()
    {
        Assert.All(Slabs, slab => Assert.True(slab.IsPainted));
        Assert.InRange(PaintManager.Instance.ActivePaintSplats.Count, 1, 8);
    }
}
