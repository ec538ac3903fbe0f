/*
 * Checks which renderers a DrawList collects for a camera, how it groups them into batches and in
 * what order they come out. Place puts a quad into the world, Gather fills the shared m_List and
 * returns a copy of its batches, and some tests then read m_List.Instances, which holds the result
 * of the latest gathering. The camera is spawned by the constructor and left at its starting
 * place, so a positive z lies in front of it.
 */
namespace Tests;

public sealed class DrawListTests : WorldTest
{
    private readonly Camera m_Camera;
    private readonly DrawList m_List = new();

    public DrawListTests() => m_Camera = Spawn<Camera>();

    /// <summary>
    /// In a square window at 90 degrees the view reaches as far sideways as the depth, here 10. The
    /// quad at 10.3 still reaches in and the one at 10.7 does not, so its extent counts and not
    /// only its centre.
    /// </summary>
    [Theory]
    [InlineData(0, 10, true)]
    [InlineData(0, -10, false)]
    [InlineData(10.3f, 10, true)]
    [InlineData(10.7f, 10, false)]
    [InlineData(0, 99, true)]
    [InlineData(0, 101, false)]
    public void OnlyWhatReachesIntoTheViewIsDrawn(float x, float z, bool drawn)
    {
        Screen.SetSize(500, 500);
        m_Camera.FieldOfView = 90;
        m_Camera.DrawDistance = 100;
        Place(x, 0, z);

        Assert.Equal(drawn ? 1 : 0, Gather().Length);
    }

    /// <summary>
    /// The cases fit a ball of radius 2 at z = 10. Seen from the origin, its outline widens to
    /// about 4.1 at z = 20, which covers the quad at x = 3 but not the outer edge of the one at x =
    /// 4.
    /// </summary>
    [Theory]
    [InlineData(0, 20, false)]
    [InlineData(3, 20, false)]
    [InlineData(4, 20, true)]
    [InlineData(0, 10, false)]
    [InlineData(0, 8, true)]
    [InlineData(0, 5, true)]
    public void WhatLiesWhollyBehindOrInAnOccluderIsLeftOut(float x, float z, bool drawn)
    {
        Occluder ball = Spawn<Occluder>();
        ball.Transform.Position = new Vector3(0, 0, 10);
        ball.Transform.LocalScale = new Vector3(2);
        Place(x, 0, z);

        Assert.Equal(drawn ? 1 : 0, Gather().Length);
    }

    /// <summary>
    /// The first case meets all three conditions: the other camera draws later, clears with a
    /// colour and fills the screen. Each further case breaks just one of them, and the quad is
    /// drawn again.
    /// </summary>
    [Theory]
    [InlineData(1, CameraClear.Colour, 1f, false)]
    [InlineData(-1, CameraClear.Colour, 1f, true)]
    [InlineData(1, CameraClear.Nothing, 1f, true)]
    [InlineData(1, CameraClear.Colour, 0.5f, true)]
    public void NothingIsDrawnBehindACameraThatPaintsOverTheWholeScreen(int order, CameraClear clear, float width, bool drawn)
    {
        Camera other = Spawn<Camera>();
        (other.Order, other.Clear, other.Viewport) = (order, clear, new Rect(0, 0, width, 1));
        Place(0, 0, 10);

        Assert.Equal(drawn ? 1 : 0, Gather().Length);
    }

    [Theory]
    [InlineData(Quality.Low, false)]
    [InlineData(Quality.Medium, true)]
    [InlineData(Quality.High, true)]
    public void AMaterialIsLeftOutBelowItsLeastQuality(int quality, bool drawn)
    {
        Quality.Level = quality;
        Place(0, 0, 10, new Material { LeastQuality = Quality.Medium });

        Assert.Equal(drawn ? 1 : 0, Gather().Length);
    }

    /// <summary>
    /// Four quads stand in plain view and each is ruled out in a different way. No step runs in
    /// between, so the destroyed one must be gone at once.
    /// </summary>
    [Fact]
    public void HiddenDestroyedAndMaskedRenderersAreLeftOut()
    {
        m_Camera.Mask = LayerMask.Of(0);
        Place(0, 0, 10).Enabled = false;
        Place(0, 0, 10).SceneObject.SetActive(false);
        Place(0, 0, 10).SceneObject.Destroy();
        Place(0, 0, 10).SceneObject.Layer = 5;

        Assert.Empty(Gather());
    }

    /// <summary>
    /// The quad lies behind the first camera, so the answer hangs on the second one alone.
    /// IsVisible is read right after each change, without a gathering or a step.
    /// </summary>
    [Fact]
    public void ADrawableIsVisibleWhileSomeRunningCameraHasItInView()
    {
        var behind = Place(0, 0, -10);
        Assert.False(behind.IsVisible);

        var second = Spawn<Camera>();
        second.Transform.Position = new Vector3(0, 0, -20);
        Assert.True(behind.IsVisible);

        second.Mask = LayerMask.Of(5);
        Assert.False(behind.IsVisible);

        (second.Mask, second.Enabled) = (LayerMask.Everything, false);
        Assert.False(behind.IsVisible);

        (second.Enabled, behind.Enabled) = (true, false);
        Assert.False(behind.IsVisible);
    }

    /// <summary>
    /// Points are in world space, since the object's place at 500 does not shift the bounds. Half
    /// the width of 0.5 goes to each side, hence 0.25 up and down.
    /// </summary>
    [Fact]
    public void ALineRunsThroughItsPointsAndKeepsNoneThatWereTakenOff()
    {
        var line = Spawn<Line>();
        line.Transform.Position = new Vector3(500);
        (line.Points, line.Width) = ([new(-2, 0, 10), new(0, 0, 10), new(3, 0, 10)], 0.5f);
        Assert.Equal(Bounds.FromMinMax(new(-2, -0.25f, 10), new(3, 0.25f, 10)), Assert.Single(Gather()).Mesh.Bounds);

        // The list is changed in place, so the line has to notice that without its Points being
        // set again. A single point left over makes no line and draws nothing.
        line.Points.RemoveAt(2);
        Assert.Equal(0, Assert.Single(Gather()).Mesh.Bounds.Max.X);

        line.Points.RemoveAt(1);
        Assert.Empty(Gather());
    }

    /// <summary>
    /// Five quads share each material, and their different tints do not part them. The mirrored
    /// quad and the one with its own value would otherwise make two batches of six; instead each
    /// gets a batch to itself.
    /// </summary>
    [Fact]
    public void EqualThingsShareADrawCallUnlessMirroredOrGivenValues()
    {
        var other = new Material();
        for (int i = 0; i < 10; i++)
        {
            Place(0, 0, 10 + i, i % 2 == 0 ? other : null).Tint = new Colour(i, 0, 0);
        }

        Place(0, 0, 12.5f, other).Transform.LocalScale = new Vector3(-1, 1, 1);
        Place(0, 0, 30).Values.SetNumber("_Glow", 1);

        Assert.Equal([1, 1, 5, 5], Gather().Select(batch => batch.InstanceCount).Order());
        Assert.Single(Gather(), batch => batch.Mirrored);
    }

    /// <summary>
    /// See-through things blend with what is already painted, so the farthest must come first, and
    /// additive ones are sorted in with the alpha ones. The backdrop at z = -7 is drawn although it
    /// lies behind the camera.
    /// </summary>
    [Fact]
    public void BackdropsComeFirstThenSolidsThenSeeThroughThingsFromFarToNear()
    {
        Place(0, 0, 20, new Material { Blend = Blending.Alpha });
        Place(0, 0, 5);
        Place(0, 0, 40, new Material { Blend = Blending.Additive });
        Place(0, 0, -7, new Material { Order = Material.BackdropOrder });
        Place(0, 0, 30, new Material { Blend = Blending.Alpha });

        Gather();

        Assert.Equal([-7, 5, 40, 30, 20], m_List.Instances.ToArray().Select(instance => instance.World.Translation.Z));
    }

    [Theory]
    [InlineData(20, 1f, false, 2)]
    [InlineData(30, 1f, false, 0)]
    [InlineData(20, 0.5f, false, 0)]
    [InlineData(20, 1f, true, 0)]
    public void NearThingsThatNothingShinesThroughAreDrawnBeforeTheBackdropThatTheyHide(float z, float alpha, bool ofGlass, int before)
    {
        m_Camera.ClearDistance = 25;
        var sky = new Material { Order = Material.BackdropOrder };
        var glass = new Material { Blend = Blending.Alpha };
        Place(0, 0, 50, sky);
        Place(0, 0, z, ofGlass ? glass : null).Tint = Colour.White.WithAlpha(alpha);
        // The second solid quad has another material so that the two make two batches. The index
        // of the sky's batch then counts how many come before it.
        Place(0, 0, z, ofGlass ? glass : new Material()).Tint = Colour.White.WithAlpha(alpha);

        Assert.Equal(before, Array.FindIndex(Gather(), batch => batch.Material == sky));
    }

    /// <summary>
    /// At 7 the quad is within the passing distance of 8 and moves to the end, although it is the
    /// nearer one. At 9 it keeps its place before the quad at 40.
    /// </summary>
    [Theory]
    [InlineData(7, 7)]
    [InlineData(9, 40)]
    public void WhatPassesCloseByTheCameraIsDrawnAfterAllThatItDissolvesInto(float z, float last)
    {
        m_Camera.PassingDistance = 8;
        m_Camera.ClearDistance = 100;
        Place(0, 0, z, new Material());
        Place(0, 0, 40, new Material());

        Gather();

        Assert.Equal(last, m_List.Instances[^1].World.Translation.Z);
    }

    /// <summary>
    /// The shadow hangs at height 0 and reaches down 5. The other cases miss it by standing aside,
    /// standing above it, or lying 7 below.
    /// </summary>
    [Theory]
    [InlineData(0, -3, 1)]
    [InlineData(2, -3, 0)]
    [InlineData(0, 0.5f, 0)]
    [InlineData(0, -7, 0)]
    public void AShadowFallsOnlyOnWhatLiesBelowWithinItsReach(float x, float y, int shadows)
    {
        var shadow = Spawn<BlobShadow>();
        shadow.Reach = 5;
        shadow.Transform.Position = new Vector3(0, 0, 20);
        Place(x, y, 20);

        Assert.Equal(shadows, Assert.Single(Gather()).ShadowCount);
    }

    [Fact]
    public void ARenderersOwnMaterialLeavesTheSharedOneAlone()
    {
        var shared = Content.Load<Material>("materials/toon_glossy")!;
        float gloss = shared.Values.GetNumber("_Gloss");
        var renderer = Place(0, 0, 10, shared);

        // Reading Material gives the renderer a copy of its own, which starts with the shared
        // values; later writes go to that copy.
        Assert.Equal(gloss, renderer.Material.Values.GetNumber("_Gloss"));
        renderer.Material.Values.SetNumber("_Gloss", 9);
        renderer.Material.Values.SetTextureOffset("_MainTex", Vector2.UnitY);

        Assert.Equal(9, Assert.Single(Gather()).Material.Values.GetNumber("_Gloss"));
        // SharedMaterial now returns the renderer's own copy too, and a texture's offset is kept
        // as a vector under the texture's name with "Offset" added.
        Assert.Equal(Vector4.UnitY, renderer.SharedMaterial.Values.GetVector("_MainTexOffset"));
        Assert.Equal(gloss, shared.Values.GetNumber("_Gloss"));
    }

    [Fact]
    public void AMaterialsDuplicateIsDrawnLikeIt()
    {
        var original = new Material
        {
            Shader = "Unlit",
            Blend = Blending.Alpha,
            TwoSided = true,
            InsideOut = true,
            Wireframe = true,
            IgnoresDepth = true,
            Order = 7,
            Outlined = false,
            Reach = 30,
            LeastQuality = Quality.High,
            Passes = { ["Glow"] = Material.Default },
        };
        Material usual = new(), duplicate = original.Duplicate();

        // Reflection walks the public fields, leaving out constants. Since each must first differ
        // from a new material's, a field added to Material fails here until it is given an unusual
        // value above, and then fails again unless Duplicate copies it.
        Assert.All(typeof(Material).GetFields().Where(field => !field.IsLiteral), field =>
        {
            Assert.NotEqual(field.GetValue(usual), field.GetValue(original));
            Assert.Equal(field.GetValue(original), field.GetValue(duplicate));
        });
    }

    [Fact]
    public void AMissingMeshIsReportedAndSomethingStandsInItsPlace()
    {
        // The error is expected before anything is gathered, so loading or copying has to report
        // it, not drawing.
        AddFile("tree.object", """{ "position": [0, 0, 9], "components": { "Renderer": { "Mesh": "shapes/nowhere" } } }""");
        Content.Load<SceneObject>("tree")!.Copy();

        ExpectError("shapes/nowhere");
        Assert.Same(Material.StandIn, Assert.Single(Gather()).Material);
    }

    [Fact]
    public void GatheringAllocatesNothing()
    {
        var particles = Place(0, 0, 10).SceneObject.AddComponent<ParticleSystem>();
        var trail = particles.SceneObject.AddComponent<Trail>();
        particles.SceneObject.AddComponent<BlobShadow>();
        trail.Material = particles.Material = new Material { Blend = Blending.Alpha };
        particles.Burst = 20;
        particles.Play();
        Place(0, -2, 10);
        Step(5);
        // The first gathering lets the buffers grow to the size they need; only the second is
        // measured.
        m_List.Gather(m_Camera);

        long before = GC.GetAllocatedBytesForCurrentThread();
        m_List.Gather(m_Camera);

        Assert.Equal(before, GC.GetAllocatedBytesForCurrentThread());
        // Twenty particles, one trail and two quads make 23, which shows that the measured
        // gathering did the whole work. The blob shadow adds no instance.
        Assert.Equal(23, m_List.Instances.Length);
    }

    /// <summary>
    /// Without a material the renderer gets an empty list, and it is still drawn.
    /// </summary>
    private static Renderer Place(float x, float y, float z, Material? material = null)
    {
        var renderer = Spawn<Renderer>();
        renderer.Mesh = QuadMesh.Shared;
        renderer.Materials = material != null ? [material] : [];
        renderer.Transform.Position = new Vector3(x, y, z);
        return renderer;
    }

    private DrawBatch[] Gather()
    {
        m_List.Gather(m_Camera);
        return m_List.Batches.ToArray();
    }
}
