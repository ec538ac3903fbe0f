namespace Tests;

public sealed class DebugViewTests : ConsoleTest
{
    private readonly Camera m_Camera;
    private readonly DrawList m_Drawn = new();

    public DebugViewTests()
    {
        Camera.Painter = camera => m_Drawn.Gather(camera);
        m_Camera = Spawn<Camera>();
        m_Camera.SceneObject.Tag = "MainCamera";
        MakeObject("""
            { "position": [0, 0, 10], "children": [
              { "layer": "Enemy", "scale": [1, 3, 1], "components": { "SphereCollider": { "IsTrigger": true } } },
              { "layer": "Triggers", "components": { "BoxCollider": { "Size": [4, 1, 2] }, "Renderer": { "Mesh": "meshes/quad" } } },
              { "components": { "Renderer": { "Mesh": "meshes/quad", "Materials": "materials/additive" } } },
              { "components": { "Renderer": { "Mesh": "meshes/quad", "Materials": "materials/ink" } } },
              { "position": [0, 0, -200], "components": { "BoxCollider": {} } }
            ] }
            """);
        Step();
    }

    [Theory]
    [InlineData(1, "Opaque", "Toon Ink Unlit Opaque Transparent Whiteframe Whiteframe")]
    [InlineData(2, "Clear_Opaque", "Opaque Transparent Whiteframe Whiteframe")]
    [InlineData(3, "Wireframe", "Toon Ink Unlit Whiteframe Whiteframe")]
    [InlineData(6, "Clear_WireframeNoDepth", "WhiteframeNoDepth WhiteframeNoDepth")]
    [InlineData(7, "Off", "Toon Ink Unlit")]
    public void TheCollisionModesStepRound(int presses, string mode, string shaders)
    {
        OpenConsole(["User", .. Enumerable.Repeat("Collision Debug: *", presses)]);
        Assert.Contains("Collision Debug: " + mode, Entries);
        Assert.Equal(shaders.Split(' ').Order(), Shaders().Order());
    }

    [Fact]
    public void CollidersHaveTheirShapeAndTheColourOfTheirLayer()
    {
        CollisionDraw.CurrentMode = CollisionDraw.Mode.Clear_Opaque;
        m_Camera.Render();
        Assert.Equal(
            [(new Vector3(4f, 1f, 2f), Style.Colour("blue").ToVector()), (new Vector3(3f), Style.Colour("red").ToVector())],
            m_Drawn.Instances[..2].ToArray().Select(drawn => (new Vector3(drawn.World.M11, drawn.World.M22, drawn.World.M33), drawn.Tint)));
    }

    [Theory]
    [InlineData(1, "Decal")]
    [InlineData(2, "Transparency Transparency")]
    [InlineData(3, "Overdraw Overdraw Overdraw")]
    [InlineData(4, "OverdrawAlpha OverdrawAlpha")]
    [InlineData(5, "Depth Depth")]
    [InlineData(6, "Ink Toon Unlit")]
    public void AViewDrawsWhatCarriesItsTag(int presses, string shaders)
    {
        RenderDebug.RegisterToArbiscope();
        for (int i = 0; i < presses; i++)
        {
            Call(Entries.Single(entry => entry.StartsWith("Rendering: ")));
            m_Camera.Render();
        }

        Assert.Equal(shaders.Split(' '), Shaders().Order());
    }

    [Fact]
    public void OneFilterIsOnAtATime()
    {
        string[] On() => [.. m_Camera.SceneObject.GetInterfaces<MaterialEffect>().Where(effect => effect.Enabled).Select(effect => effect.Material!.Shader)];

        OpenConsole("User", "Camera Filter Test: OFF", "X", "Previous");
        Assert.Equal(["Filters/RedGreenBlindness"], On());
        Press("Next");
        Assert.Equal(["Filters/Grey"], On());
        Call("Camera Filter Test: ON");
        Assert.Empty(On());
    }

    private string[] Shaders()
    {
        m_Camera.Render();
        return [.. m_Drawn.Batches.ToArray().SelectMany(batch => Enumerable.Repeat(Path.GetFileName(batch.Material.Shader), batch.InstanceCount))];
    }
}
