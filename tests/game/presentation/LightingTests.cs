/*
 * Checks how a look reaches the shader globals, the sky, the zone particles and the fog cameras.
 * The constructor writes a small look with its templates, copies the lighting objects with a known
 * distance scaling and logs each painted camera by name. Tests assign a look to Lighting.Settings
 * and read the values from Globals or search the scene for the objects it brought. Some replace
 * the painter or clear the globals to see what is sent afterwards.
 */
namespace Tests;

public sealed class LightingTests : WorldTest
{
    private readonly List<string> m_Painted = [];

    public LightingTests()
    {
        // The place and scale differ from the identity on purpose, so that a test can see them
        // being reset.
        AddFile("sky.object", """{ "name": "Sky", "position": [1, 2, 3], "scale": [2, 2, 2] }""");
        AddFile("dust.object", """{ "name": "Dust", "components": { "ParticleSystem": { "Loop": true, "Rate": 20 } } }""");
        AddFile("look.asset", """{ "$type": "StandardShaderSettings", "m_FogTemplate": "sky", "m_ZoneParticleTemplate": "dust" }""");
        AddFile("lit.object", """
            { "name": "Lit", "template": "scenes/parts/lighting",
              "components": { "StandardShaderController": { "m_ViewDistanceScaling": [0.5, 1.5] } } }
            """);
        Content.Load<SceneObject>("lit")!.Copy();
        Camera.Painter = camera => m_Painted.Add(camera.Name);
    }

    private static StandardShaderController Lighting => StandardShaderController.Instance;

    /// <summary>
    /// Loading returns the same object each time, so a change to Look.FogEnd is still there when
    /// Look is assigned afterwards.
    /// </summary>
    private static StandardShaderSettings Look => Content.Load<StandardShaderSettings>("look")!;

    private static ShaderValues Globals => ShaderGlobals.Values;

    /// <summary>
    /// The scaling is 0.5 for low and 1.5 for the others. The end of 140 becomes 70 or 210, while
    /// the density of 0.0375 is divided and becomes 0.075 or 0.025.
    /// </summary>
    [Theory]
    [InlineData(Quality.Low, 70, 0.075f)]
    [InlineData(Quality.Medium, 210, 0.025f)]
    [InlineData(Quality.High, 210, 0.025f)]
    public void TheFogIsScaledByTheQualityAtTheStart(int quality, float end, float density)
    {
        Quality.Level = quality;
        Lighting.Settings = Look;
        // Before the first step the scaling isn't applied yet, so the look's own value is sent.
        Assert.Equal(140, Globals.GetNumber("QzR_FogEnd"));

        Step();
        // The quality changes after the start, yet the expected values still follow the first one.
        Quality.Level = Quality.Low;
        Lighting.Settings = Look;

        Assert.Equal(end, Globals.GetNumber("QzR_FogEnd"));
        Assert.Equal(density, Globals.GetNumber("QzR_FogDensity"), 1e-6f);
        // The scaling touches just the values that are sent, not the look itself.
        Assert.Equal(140, Lighting.Current!.FogEnd);
    }

    /// <summary>
    /// The direction is where the rotated forward axis points: a pitch of 90 turns it down, a yaw
    /// of 90 turns it to X, and a roll leaves it on Z.
    /// </summary>
    [Theory]
    [InlineData(90, 0, 0, 0, -1, 0)]
    [InlineData(0, 90, 0, 1, 0, 0)]
    [InlineData(0, 0, 50, 0, 0, 1)]
    public void LightAnglesBecomeDirections(float pitch, float yaw, float roll, float x, float y, float z)
    {
        Lighting.Settings = new StandardShaderSettings { Light1Dir = new Vector3(pitch, yaw, roll) };

        Assert.True(Vector4.Distance(new Vector4(x, y, z, 0), Globals.GetVector("_Light1Dir")) < 1e-5f);
    }

    [Fact]
    public void TheSameLookKeepsTheSkyAndRenewsTheParticlesAndALookWithoutThemRemovesBoth()
    {
        Lighting.Settings = Look;
        var (sky, dust) = (SceneObject.Find("Sky")!, SceneObject.FindFirst<ParticleSystem>());
        Assert.Equal(Matrix4x4.Identity, sky.Transform.LocalToWorld);
        Assert.Contains(sky, Scenes.PersistentRoots);

        Lighting.Settings = Look;
        // A destroyed object compares equal to null, so the references taken earlier show that the
        // sky survived and that the old particles made way for new ones.
        Assert.True(sky != null && dust == null && SceneObject.FindFirst<ParticleSystem>() != null);

        Lighting.Settings = new StandardShaderSettings();
        Assert.True(SceneObject.Find("Sky") == null && SceneObject.FindFirst<ParticleSystem>() == null);
    }

    [Fact]
    public void NoLookSendsTheLastValuesAgainAndLeavesTheTemplates()
    {
        // No look has been set yet, so this shows the values the controller starts with.
        Lighting.Settings = null;
        Assert.Equal(0.0375f, Globals.GetNumber("QzR_FogDensity"), 1e-6f);

        Look.FogEnd = 300;
        Lighting.Settings = Look;
        var dust = SceneObject.FindFirst<ParticleSystem>();
        // With the globals emptied, the 300 found below can only have been sent again by the null
        // look.
        Globals.Clear();
        Lighting.Settings = null;

        Assert.Equal(300, Globals.GetNumber("QzR_FogEnd"));
        Assert.True(dust != null && SceneObject.Find("Sky") != null);
    }

    [Fact]
    public void TheFogIsDrawnOnceAfterALevelLoadWhenAFogCameraDraws()
    {
        Screen.SetSize(1000, 200);
        Spawn<Camera>("Plain");
        Step();
        FogController.Instance.OnLevelLoaded();
        Camera.RenderAll();

        var first = Spawn<Camera>("First");
        first.Transform.Rotation = Rotations.Euler(new Vector3(35, 10, 0));
        first.SceneObject.AddComponent<QzFog>();
        Spawn<Camera>("Second").SceneObject.AddComponent<QzFog>();
        Camera.RenderAll();
        Camera.RenderAll();

        // The first round paints just Plain, and the fog stays due. The second draws the fog
        // before First, the first camera with a QzFog, and the third draws it no more.
        Assert.Equal(["Plain", "Plain", "QzFogCamera", "First", "Second", "Plain", "First", "Second"], m_Painted);
        Assert.True(Rotations.Angle(first.Transform.Rotation, SceneObject.Find("QzFogCamera")!.Transform.Rotation) < 0.1f);
        // The width is a quarter of 1000. A quarter of 200 would be 50, but the height stays at
        // 64.
        Assert.True(Globals.GetTexture("QzR_FogTexture") is RenderTexture { Width: 250, Height: 64 });
    }

    [Fact]
    public void AFogCameraGetsItsBackdropJustInsideTheFarPlaneAndSkipsWhatTheHazeHides()
    {
        Screen.SetSize(400, 200);
        Lighting.Settings = Look;
        var camera = Spawn<Camera>();
        (camera.Far, camera.FieldOfView) = (100, 90);
        camera.SceneObject.AddComponent<QzFog>();
        camera.SceneObject.AddComponent<SSD>();
        var list = new DrawList();
        Camera.Painter = list.Gather;

        camera.Render();
        camera.Render();

        var corner = Vector3.Transform(new Vector3(0.5f, 0.5f, 0), Assert.Single(list.Instances.ToArray()).World);
        // The backdrop lies at 99, one short of the far plane. With a field of view of 90 and an
        // aspect of 2 the view there reaches 198 by 99 from its centre, so a corner at 300 by 150
        // covers it.
        Assert.True(Vector3.Distance(new Vector3(300, 150, 99), corner) < 0.01f);
        // The draw distance is the fog end of the look, not the far plane of 100.
        Assert.Equal(140, camera.DrawDistance);
        Assert.Equal(Vector4.UnitZ, Globals.GetVector("_CameraForwards"));
    }

    [Fact]
    public void ZoneParticlesPlayAndStopAndATemplateWithoutAnyIsAnError()
    {
        var zone = ZoneParticlesController.Instance;
        zone.Play();
        Lighting.Settings = Look;
        Step();
        var dust = SceneObject.FindFirst<ParticleSystem>()!;

        zone.Play();
        Run(2);
        zone.Stop();
        // Stop ends the emission, but the particles already in the air live on for about a second.
        Assert.True(dust.IsPlaying);
        Run(1.1f);
        Assert.False(dust.IsPlaying);

        zone.ParticleTemplate = Look.FogTemplate;
        zone.Play();
        // The count of 1 also shows that the Play before any look was set logged nothing.
        Assert.Equal(1, ExpectError("[ZoneParticleController]"));
    }

    [Fact]
    public void ALookNeverTravelsInJson()
    {
        var converter = new StandardShaderSettingsConverter();

        // Writing succeeds with an empty text and reading any string succeeds with null, so a look
        // is lost on the way without an error. A value that isn't a string fails.
        Assert.True(converter.TryWrite(Look, out object? json).Succeeded && json is "");
        Assert.True(converter.TryRead("day", out object? look).Succeeded && look == null);
        Assert.Equal("Expected string in 7", converter.TryRead(7L, out _).Message);
    }
}
