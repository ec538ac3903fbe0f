/*
 * Proves the course of slabs that are targets until paint hits them and platforms afterwards. The
 * splats belong to the one PaintManager, so the tests read its list of active splats to see what a
 * hit, a reset or the end of the track has done. Most tests call Hit on a slab directly, without a
 * shot; one fires the hero's cannon to cover the flight as well.
 */
namespace Tests;

public sealed class ProvingPaintTests() : ProvingTest("paint")
{
    /// <summary>
    /// The slabs are looked up anew at each use, inactive ones included, so the level must be
    /// loaded first.
    /// </summary>
    private static List<PaintPlatformHandler> Slabs => [.. LevelHelpers.GetLevelRoot()!.SceneObject.GetInterfacesInChildren<PaintPlatformHandler>(true)];

    [Journey(EnglishOnly = true)]
    public void Along() => PicturesAt((1.5f, "slabs"), (2.4f, "the shot"), (2.8f, "the splash"), (4.3f, "painted"), (7.2f, "the next"), (15.3f, "many"));

    [Fact]
    public void AResetMakesASlabATargetAgainAtItsFirstHeight()
    {
        StartLevel(Course);
        PaintPlatformHandler slab = Slabs[0];
        Transform moving = slab.Transform.Find("Slab")!;

        // Hit and later ResetObject are called twice in a row, so that the counts below also hold
        // when a call is repeated.
        slab.Hit(1);
        slab.Hit(1);
        Run(0.5f);
        Assert.Equal((0f, 1f, HeroLayers.Platforms), (moving.Position.Y, moving.Up.Y, moving.SceneObject.Layer));
        Assert.Equal(4, PaintManager.Instance.ActivePaintSplats.Count);
        // Rounded to whole units, the splats must lie on even places from -6 to 4.
        Assert.All(PaintManager.Instance.ActivePaintSplats, splat => Assert.Contains(MathF.Round(splat.Transform.Position.X), new float[] { -6, -4, -2, 0, 2, 4 }));

        slab.ResetObject();
        slab.ResetObject();
        Assert.Equal((7f, true), (moving.Position.Y, slab.CanBeTargeted));
        // The reset takes one of the four splats away and leaves three.
        Assert.Equal(3, PaintManager.Instance.ActivePaintSplats.Count);
    }

    [Fact]
    public void NoPaintIsLeftHangingBesideASlab()
    {
        StartLevel(Course);
        Hero.SetPositionAndOrientation(Vector3.Zero);
        // Four rounds of reset and hit let paint pile up, so that leftovers of an earlier round
        // would show in the count.
        for (int shot = 0; shot < 4; shot++)
        {
            Slabs[0].ResetObject();
            Slabs[0].Hit(1);
            Run(1.3f);
        }

        Assert.InRange(PaintManager.Instance.ActivePaintSplats.Count, 4, 12);
        // Centre and scale together must stay within 5.7: a splat at X = 4 may have a scale of
        // just under 1.7.
        Assert.All(PaintManager.Instance.ActivePaintSplats, splat => Assert.True(MathF.Abs(splat.Transform.Position.X) + splat.Transform.LocalScale.X < 5.7f));
    }

    [Fact]
    public void APaintShotMarksTheDiscThatItMeets()
    {
        StartLevel(Course);
        Hero.SetPositionAndOrientation(Vector3.Zero);
        ProjectileCannon cannon = Hero.GetComponentInChildren<ProjectileCannon>()!;
        cannon.SetProjectile(nameof(ProjectilePaint));

        // The shot aims from the cannon at the middle of row 1 at ground height, and skips the
        // cool-down so that it leaves at once.
        cannon.Shoot((new Vector3(0f, 0f, RowData.Depth) - cannon.Transform.Position).Normalised(), null, -1f, ignoreCoolDown: true);
        Run(1.2f);

        Transform splat = PaintManager.Instance.ActivePaintSplats[0].Transform;
        // The splat must hang below the platform it met. Its height is rounded because the tuples
        // are compared exactly.
        Assert.Equal((0f, HeroLayers.Platforms), (MathF.Round(splat.Position.Y, 2), splat.Parent!.SceneObject.Layer));
    }

    [Fact]
    public void NoSplatOutlivesItsLevel()
    {
        StartLevel(Course);
        Slabs[0].Hit(1);
        Run(0.5f);
        // The second slab is hit just before the track ends, so paint still on its way must not
        // appear afterwards either.
        Slabs[1].Hit(1);

        Track.EndGeneratedTrack();
        Run(0.4f);

        Assert.Empty(PaintManager.Instance.ActivePaintSplats);
        // All 24 splats are back in the store and can be used again.
        Assert.Equal(24, PaintManager.Instance.Transform.Find("Store")!.ChildCount);
    }

    protected override void AssertProved()
    {
        Assert.All(Slabs, slab => Assert.True(slab.IsPainted));
        Assert.InRange(PaintManager.Instance.ActivePaintSplats.Count, 1, 8);
    }
}
