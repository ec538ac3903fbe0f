namespace Tests;

public sealed class LevelQualityTests : GameTest
{
    private static Camera View => MainCamera.Instance.GetComponent<Camera>()!;

    private static bool HeroHasShell => Hero.ShellOutline!.GetComponentInChildren<Renderer>()!.Materials.Contains(Content.Load<Material>("materials/shell")!);

    [Fact]
    public void ARunningLevelFollowsTheQualityAtOnce()
    {
        StartLevel();
        bool shaded = false;
        Camera.Painter = camera => shaded |= camera == View && ShaderGlobals.Values.GetVector("QzR_AoExtent").X > 0;

        foreach (int quality in new[] { Quality.Low, Quality.High, Quality.Medium, Quality.Low })
        {
            Settings.Instance.SetQuality(quality);
            shaded = false;
            Step();
            Camera.RenderAll();

            bool aboveLow = quality != Quality.Low;
            Assert.Equal((quality == Quality.High, aboveLow, aboveLow), (shaded, View.KeepsDepth, HerosShadows().Contains("Shadow")));
            Assert.Contains("Landing Shadow", HerosShadows());
        }
    }

    [Fact]
    public void TheSmallestThingsGoAndComeBackWithTheNextLevel()
    {
        StartLevel();
        foreach (int quality in new[] { Quality.Low, Quality.Medium })
        {
            Settings.Instance.SetQuality(quality);
            Descend();
            RunUntil(GameController.State.LevelGameplay);

            var list = new DrawList();
            list.Gather(View);
            bool undergrowth = list.Batches.ToArray().Any(batch => batch.Material == Content.Load<Material>("materials/toon_sway_small"));
            bool particles = ZoneParticlesController.Instance.GetComponentInChildren<ParticleSystem>() != null;
            Assert.Equal((quality != Quality.Low, quality != Quality.Low), (undergrowth, particles));
        }
    }

    [Fact]
    public void TheHeroWearsHisShellInTheBeamAndALevelHasMoreWindThanSpace()
    {
        Boot();
        Step(2);
        float inSpace = WindStrength();
        RunUntil(GameController.State.LevelGameplay);

        Descend();
        Assert.True(HeroHasShell);

        RunUntil(GameController.State.LevelGameplay);

        Assert.False(HeroHasShell);
        Assert.InRange(inSpace, 0.01f, WindStrength() * 0.9f);
    }

    [Fact]
    public void TheShadeReachesBelowTheHeroAndTheFogPictureFollowsTheWindow()
    {
        StartLevel();
        Run(0.3f);
        Camera.RenderAll();
        var shade = View.GetComponentInChildren<AoCamera>()!.GetComponent<Camera>()!;
        Assert.Equal(Hero.ModelPosition.Position.Y - Hero.JumpArcHeight - 25, shade.Transform.Position.Y - shade.Far, 1e-3f);

        List<(int, int)> fogPictures = [];
        Camera.Painter = camera => fogPictures.AddRange(camera.Target is { Name: "Fog" } fog ? [(fog.Width, fog.Height)] : []);
        Screen.SetSize(800, 1200);
        Camera.RenderAll();
        Camera.RenderAll();

        Assert.Equal([(200, 300)], fogPictures);
    }

    private static void Descend()
    {
        Track.EndGeneratedTrack();
        Game.GameCalibration(day: true);
    }

    private static float WindStrength() => ShaderGlobals.Values.GetVector("QzR_WindStrengthVector").Length();

    private static IEnumerable<string> HerosShadows()
    {
        List<BlobShadow> shadows = [];
        Hero.GetComponentsInChildren(shadows);
        return shadows.Select(shadow => shadow.SceneObject.Name);
    }
}
