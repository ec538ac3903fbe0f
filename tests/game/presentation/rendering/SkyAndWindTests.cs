namespace Tests;

public sealed class SkyAndWindTests : RenderingTest
{
    private static ShaderValues Globals => ShaderGlobals.Values;

    [Fact]
    public void ASkyQuadFacesTheCameraAndTakesANewGradient()
    {
        var sky = MakeObject<SkyQuad>(""" "verticalSteps": 2, "gradient": ["#000000", "#FF0000"] """);
        Mesh mesh = sky.GetComponent<Renderer>()!.Mesh!;
        Assert.Equal([0, 3, 1, 0, 2, 3, 2, 5, 3, 2, 4, 5], mesh.Triangles);
        Assert.Equal((new Vector3(-0.5f, -0.5f, 0), new Vector3(0.5f, 0.5f, 0)), (mesh.Positions[0], mesh.Positions[5]));
        Assert.All(mesh.Normals, normal => Near.Equal(-Vector3.UnitZ, normal));
        Assert.Equal([0, 0, 128, 128, 255, 255], mesh.Colours.Select(colour => (int)colour.R));
        int version = mesh.Version;

        sky.SetGradient(new Gradient());
        Step();

        Assert.All(mesh.Colours, colour => Assert.Equal(255, colour.R));
        Assert.NotEqual(version, mesh.Version);
    }

    [Fact]
    public void TheSmallSkyPictureFollowsTheWindowAndLeavesItsCameraAsItWas()
    {
        var camera = MakeObject<SkyRender>(""" "m_Camera": ".", "m_LayerMask": "QzFog" """, """ "Camera": { "Far": 90, "Clear": "Nothing" } """).GetComponent<Camera>()!;
        List<(int, int, float, Colour, LayerMask)> drawn = [];
        Camera.Painter = seen => drawn.Add((seen.Target!.Width, seen.Target.Height, seen.Far, seen.Background, seen.Mask));

        Screen.SetSize(1280, 720);
        Step();
        Screen.SetSize(807, 1000);
        Step();

        LayerMask fog = LayerMask.Of("QzFog");
        Assert.Equal([(160, 90, 550, Colour.White, fog), (100, 125, 550, Colour.White, fog)], drawn);
        Assert.Equal((null, 90, CameraClear.Nothing, Colour.Black, LayerMask.Everything), (camera.Target, camera.Far, camera.Clear, camera.Background, camera.Mask));

        camera.Target = Assert.IsType<RenderTexture>(Globals.GetTexture("GLOBAL_FOG_TEXTURE"));
        Step();
        Assert.Equal(2, drawn.Count);

        camera.SceneObject.Destroy();
        MakeObject<SkyRender>("");
        Step();
        ExpectError("[SkyRender] No referenced camera to pre render");
        Assert.Contains(Globals.GetTexture("GLOBAL_FOG_TEXTURE"), Released);
    }

    [Fact]
    public void TheWindsWaveRunsRoundInScaledTime()
    {
        MakeObject<WindController>("""
            "m_WindSettings": { "m_Duration": 4, "m_PhaseDistance": 20, "m_PhaseDirection": [0, 1, 0], "m_WindDirection": [3, 0, 4], "m_WindStrength": 10 }
            """);

        Run(1);
        Assert.Equal(0.25f, Globals.GetNumber("QzR_WindMod"), 1e-3f);
        Assert.Equal(0.05f, Globals.GetNumber("QzR_InversePhaseDistance"));
        Near.Equal(new Vector3(0.6f, 0, 0.8f), Globals.GetVector("QzR_PhaseDirection").AsVector3());
        Near.Equal(new Vector3(6, 0, 8), Globals.GetVector("QzR_WindStrengthVector").AsVector3());

        Run(3.4f);
        Time.Scale = 0;
        Run(1);
        Assert.Equal(0.1f, Globals.GetNumber("QzR_WindMod"), 1e-3f);
    }

    [Fact]
    public void AnEmptyWindRecordIsACalm()
    {
        MakeObject<WindController>(""" "m_WindSettings": [{}] """);

        Step();

        Assert.Equal((0, 0, Vector4.Zero), (Globals.GetNumber("QzR_WindMod"), Globals.GetNumber("QzR_InversePhaseDistance"), Globals.GetVector("QzR_WindStrengthVector")));
    }

    [Fact]
    public void AParallaxFollowsThePointerOnItsOwnAxes()
    {
        Screen.SetSize(1000, 1000);
        var planet = MakeObject<GyroParallax>(""" "m_MoveY": false, "m_MoveZ": false, "m_RotateY": true, "m_ParallaxScale": 10, "m_RotateScale": 30 """);
        planet.Transform.LocalPosition = new Vector3(1, 2, 3);

        Player.ClickAt(0.75f, 0f);
        Run(3);

        // The pointer lies at (0.5, ±1) from the middle, which leans the screen by (1, ±2, 2) / 3.
        Near.Equal(new Vector3(1 + 10 / 3f, 2, 3), planet.Transform.LocalPosition, 0.02f);
        Near.Equal(new Vector3(0, 10, 0), planet.Transform.LocalEulerAngles, 0.1f);
        Assert.DoesNotContain(Logged, entry => entry.Message.Contains("[GyroParallax]"));
    }
}
