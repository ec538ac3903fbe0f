namespace Tests;

public sealed class SurfaceEffectTests : RenderingTest
{
    private static Material Water => Content.Load<Material>("materials/water")!;

    private static Material Shell => Content.Load<Material>("materials/shell")!;

    [Theory]
    [InlineData(1, true)]
    [InlineData(-1, false)]
    public void AScrolledTextureWrapsAndMovesOnlyOnItsOwnRenderer(int sign, bool bumps)
    {
        Spawn<UVController>();
        var scroller = MakeObject<AnimateUVs>($""" "speed": [{6 * sign}, 0] """, """ "Renderer": { "Materials": "materials/water" } """);
        scroller.hasBumpMap = bumps;
        ShaderValues values = scroller.GetComponent<Renderer>()!.SharedMaterial.Values;

        foreach (float expected in new[] { 0.6f, 0.2f, 0.8f, 0.4f })
        {
            Step(dt: 0.1f);
            Assert.Equal(expected * sign, values.GetTextureOffset("_MainTex").X, 1e-4f);
            Assert.Equal(bumps ? expected * sign : 0, values.GetTextureOffset("_BumpMap").X, 1e-4f);
        }

        scroller.SceneObject.Destroy();
        Step(dt: 0);
        Step(dt: 0.1f);
        Assert.Equal(0.4f * sign, values.GetTextureOffset("_MainTex").X, 1e-4f);
        Assert.Equal(Vector2.Zero, Water.Values.GetTextureOffset("_MainTex"));
    }

    [Fact]
    public void APondWaitsForTheTaggedWaterAndThenSharesItsMaterial()
    {
        var pond = MakeObject<WaterSafeMaterial>(""" "m_FindTag": "Water" """, """ "Renderer": {} """);
        Step(3);
        Assert.True(pond.Enabled);

        Content.Load<SceneObject>("scenes/parts/lighting")!.Copy();
        Step(3);

        Assert.Same(Water, pond.GetComponent<Renderer>()!.SharedMaterial);
        Assert.False(pond.Enabled);
        Assert.NotEqual(Vector2.Zero, Water.Values.GetTextureOffset("_MainTex"));
    }

    [Fact]
    public void ATextureSlidesByTheHeightOfATransform()
    {
        var slider = MakeObject<UpdateTextureOffset>(""" "m_Materials": { "m_OffsetTransform": ".", "m_Material": "materials/water" } """);
        slider.Transform.LocalPosition = new Vector3(5, 0.3f, 7);

        Step();

        Assert.Equal(new Vector2(0, 0.3f), Water.Values.GetTextureOffset("_MainTex"));
    }

    [Fact]
    public void AShellGoesOnOnceAndTakesOnlyItselfOffAtAnyQuality()
    {
        SceneObject figure = MakeObject("""
            { "components": { "ShellOutline": {}, "Renderer": { "Materials": ["materials/toon", "materials/ink"] } },
              "children": [{ "name": "Hat", "active": false, "components": { "Renderer": {} } }] }
            """);
        var outline = figure.GetComponent<ShellOutline>()!;
        Renderer body = figure.GetComponent<Renderer>()!, hat = figure.Transform.Find("Hat")!.GetComponent<Renderer>()!;
        Material[] own = [.. body.Materials];
        Material plain = hat.SharedMaterial;
        Settings.Instance.SetQuality(Quality.Medium);
        Step();

        outline.SetOutline(true);
        outline.SetOutline(true);
        Assert.Equal([.. own, Shell], body.Materials);
        Assert.Equal([plain, Shell], hat.Materials);

        Settings.Instance.SetQuality(Quality.Low);
        outline.SetOutline(false);
        Assert.Equal(own, body.Materials);
        outline.SetOutline(true);
        Assert.Equal(own, body.Materials);
    }

    [Fact]
    public void PlantsBendMoreTowardsTheirTopAndTheirGroundNotAtAll()
    {
        AddFile("reed.shape", """{ "Bend": 0.5, "Parts": { "$type": "Lathe", "Profile": [[1, -1], [1, 1], [1, 2]] } }""");
        AddFile("bank.shape", """
            { "Parts": [{ "$type": "Box", "At": [50, 9, 0] }, { "$type": "Include", "Shape": "reed", "Scale": 2, "At": [0, 10, 0] }] }
            """);

        Mesh bank = Content.Load<Mesh>("bank")!;

        Assert.All(bank.Positions.Zip(bank.Sway), corner => Assert.Equal(corner.First.Y switch { > 13 => 1, > 11 => 0.25f, _ => 0 }, corner.Second, 1e-4f));
        Assert.Equal(1, bank.Sway.Max(), 1e-4f);
    }
}
