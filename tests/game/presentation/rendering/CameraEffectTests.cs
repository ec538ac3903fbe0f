/*
 * Tests the path of a camera's picture from its buffer through its effects to the screen, along
 * with the reduced-resolution buffer and the shade camera. Drawing is observed through Copies,
 * which records source, material and destination of each pass, Released, which records freed
 * textures, and Camera.Painter. A null destination means the screen. Size changes take effect when
 * a camera is prepared or rendered, so tests set the window first and then draw.
 */
namespace Tests;

public sealed class CameraEffectTests : RenderingTest
{
    [Theory]
    [InlineData(Quality.Low, 1280, 720, 853, 480)]
    [InlineData(Quality.Low, 720, 1280, 480, 853)]
    [InlineData(Quality.Low, 640, 360, 640, 360)]
    [InlineData(Quality.Medium, 3840, 2160, 1920, 1080)]
    [InlineData(Quality.High, 3840, 2160, 3840, 2160)]
    public void TheQualityLimitsThePictureForTheScreenButNotForATexture(int quality, int width, int height, int drawnWidth, int drawnHeight)
    {
        Quality.Level = quality;
        var camera = Spawn<Camera>();

        camera.Darkroom.Prepare(camera, new Vector2(width, height));
        Assert.Equal((drawnWidth, drawnHeight), SizeOf(camera.Darkroom.Picture));

        // A camera that draws into a texture keeps the full size, whatever the quality.
        camera.Target = new RenderTexture();
        camera.Darkroom.Prepare(camera, new Vector2(width, height));
        Assert.Equal((width, height), SizeOf(camera.Darkroom.Picture));
    }

    [Fact]
    public void ACamerasEffectsHandThePictureOnAndTheLastWritesTheScreen()
    {
        var camera = Spawn<Camera>();
        foreach (string name in new[] { "A", "Off", "B", "C" })
        {
            // Effects run in the order they were added. "Off" is disabled and must leave no gap in
            // the chain.
            var effect = camera.SceneObject.AddComponent<MaterialEffect>();
            (effect.Material, effect.Enabled) = (new Material { Name = name }, name != "Off");
        }

        // An effect on another object must not get into this camera's chain.
        Spawn<MaterialEffect>("Another camera");

        camera.Darkroom.Develop(camera);

        Assert.Equal(["A", "B", "C"], Copies.Select(copy => copy.Material!.Name));
        // Each pass reads what the one before wrote, beginning with the camera's picture.
        Assert.Equal([camera.Darkroom.Picture, Copies[0].Destination, Copies[1].Destination], Copies.Select(copy => copy.Source));
        // A pass cannot read the texture it is writing, so the two must differ.
        Assert.All(Copies, copy => Assert.NotSame(copy.Source, copy.Destination));
        Assert.Null(Copies[2].Destination);
    }

    [Theory]
    [InlineData(Quality.Low, 0.5f, "copy to screen")]
    [InlineData(Quality.Medium, 1f, "outline to screen")]
    [InlineData(Quality.High, 0.5f, "outline to (400, 301), copy to screen")]
    public void TheOutlineIsSkippedAtLowAndMayBeDrawnSmaller(int quality, float scale, string passes)
    {
        var outline = MakeObject<QzSobelOutline>("", """ "Camera": {} """);
        outline.m_RenderScale = new Vector2(scale);
        Settings.Instance.SetQuality(quality);
        Step();
        Screen.SetSize(800, 602);

        outline.Apply(new RenderTexture(), null);

        Assert.Equal(passes, string.Join(", ", Copies.Select(copy =>
            $"{(copy.Material != null ? "outline" : "copy")} to {(copy.Destination != null ? SizeOf(copy.Destination) : "screen")}")));
    }

    [Fact]
    public void TheResolutionButtonGoesRoundAndEachBufferIsReleased()
    {
        var (camera, upscale) = MakeReducedCamera();
        List<string> seen = [];

        // Four reduced sizes and full screen make five presses for one round.
        for (int press = 0; press < 5; press++)
        {
            QzScreenReduction.NextFactor();
            // The new factor gets its buffer when the camera renders, not when the button is
            // pressed.
            camera.Render();
            seen.Add($"{QzScreenReduction.Label} {(camera.Target is { PointFilter: true } ? SizeOf(camera.Target) : "screen")}");
            // The upscale camera is on only while there is a reduced buffer for it to show.
            Assert.Equal(camera.Target != null, upscale.SceneObject.ActiveSelf);
        }

        Assert.Equal(
            ["Resolution: Half (540, 960)", "Resolution: Quater (270, 480)", "Resolution: Eighth (135, 240)", "Resolution: Sixteenth (67, 120)", "Resolution: Full screen"],
            seen);
        // Distinct makes sure that four different buffers were freed, not one of them repeatedly.
        Assert.Equal(4, Released.Distinct().Count());
    }

    [Fact]
    public void TheReducedBufferFollowsTheWindowAndItsCamera()
    {
        var (camera, upscale) = MakeReducedCamera();
        List<Camera> drawn = [];
        Camera.Painter = drawn.Add;
        QzScreenReduction.NextFactor();
        Step();
        Camera.RenderAll();
        // The reduced camera has to draw first, because the upscale camera shows its buffer.
        Assert.Equal([camera, upscale.GetComponent<Camera>()!], drawn);

        Screen.SetSize(600, 400);
        camera.Render();
        upscale.Apply(new RenderTexture(), null);
        // The window changed after the buffer was made, so rendering must replace it with one of
        // half of 600 by 400.
        Assert.Equal((300, 200), SizeOf(Assert.Single(Copies).Source));

        camera.Enabled = false;
        Step();
        // Without its camera the buffer is given up and the camera's target is reset; rendering
        // after re-enabling makes a new one.
        Assert.Equal((null, false), (camera.Target, upscale.SceneObject.ActiveSelf));

        camera.Enabled = true;
        camera.Render();
        Assert.Equal(((300, 200), true), (SizeOf(camera.Target!), upscale.SceneObject.ActiveSelf));

        // Half of a width of 1 is 0 whole pixels, so no buffer can be made. The error is logged
        // and the camera falls back to having no target.
        Screen.SetSize(1, 400);
        camera.Render();
        ExpectError("[QzScreenReduction] Failed to create reduced render target.");
        Assert.Null(camera.Target);
    }

    [Theory]
    [InlineData(3, 4)]
    [InlineData(5, 4)]
    [InlineData(-3, -4)]
    public void TheShadeCameraHoversOnItsGridAboveTheView(float x, float snapped)
    {
        Screen.SetSize(500, 500);
        SceneObject rig = MakeObject("""
            { "components": { "Camera": { "Orthographic": true, "Near": 2, "Far": 42 } }, "children": [
              { "name": "Shade", "components": { "Camera": {}, "AoCamera": { "m_TargetCamera": "..", "m_Rotation": [90, 0, 0], "m_RenderTexture": {} } } }] }
            """);
        var shade = rig.Transform.Find("Shade")!.GetComponent<Camera>()!;
        rig.Transform.Position = new Vector3(x, 6.4f, 0);

        shade.Render();

        // The depth 22 is the middle between near 2 and far 42. The height fits 6.4 snapped to 6,
        // plus 200.
        Near.Equal(new Vector3(snapped, 206, 22), shade.Transform.Position);
        Near.Equal(-Vector3.UnitY, shade.Transform.Forward);
        // Shaders read the position and the texture from the globals, so both must match what the
        // camera has just used.
        Assert.Equal(new Vector4(snapped, 206, 22, 0), ShaderGlobals.Values.GetVector("QzR_AoCameraPosition"));
        Assert.Same(shade.Target, ShaderGlobals.Values.GetTexture("QzR_AoTexture"));
    }

    [Fact]
    public void AShadeCameraWithNothingToCoverSwitchesItselfOff()
    {
        // No m_TargetCamera is given, so there is no view to place the shade camera over.
        var shade = MakeObject<AoCamera>("", """ "Camera": {} """);
        Step();

        Camera.RenderAll();

        Assert.False(shade.SceneObject.ActiveSelf);
    }

    [Fact]
    public void ACameraWithAPassDrawsOnlyWhatHasThatPass()
    {
        var camera = MakeObject<Camera>(""" "Pass": "Shade" """);
        foreach (string material in new[] { "toon", "toon_sway", "toon_sway_small" })
        {
            // The quads stand 5 in front of the camera, so one that is missing from the list was
            // left out for its material and not for its place.
            MakeObject<Renderer>($""" "Mesh": "meshes/quad", "Materials": "materials/{material}" """).Transform.Position = Vector3.UnitZ * 5;
        }

        var list = new DrawList();
        list.Gather(camera);

        // The batch carries the material of the pass, not the one on the quad.
        Assert.Equal("ShadeCaster", Assert.Single(list.Batches.ToArray()).Material.Shader);
    }

    private static (int, int) SizeOf(Texture texture) => (texture.Width, texture.Height);

    private (Camera, QzScreenReductionUpscale) MakeReducedCamera()
    {
        // The window size comes first, as the expected buffer sizes are fractions of 1080 by 1920.
        Screen.SetSize(1080, 1920);
        // The two components refer to each other by path, and Upscale starts switched off until a
        // reduced buffer exists.
        SceneObject rig = MakeObject("""
            { "components": { "Camera": {}, "QzScreenReduction": { "m_Target": "./Upscale" } }, "children": [
              { "name": "Upscale", "active": false, "components": { "Camera": {}, "QzScreenReductionUpscale": { "m_ReducedBuffer": ".." } } }] }
            """);
        return (rig.GetComponent<Camera>()!, rig.Transform.Find("Upscale")!.GetComponent<QzScreenReductionUpscale>()!);
    }
}
