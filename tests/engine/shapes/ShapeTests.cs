/*
 * Checks the meshes built from shape descriptions: volume and facing, number of sides, shared
 * vertices, paint, and shapes that include others. Each test writes its parts into a shape called
 * "thing" through Load and looks at the arrays that come back. Included shapes are added under
 * their own names beforehand, except where a missing one is the point.
 */
namespace Tests;

public sealed class ShapeTests : WorldTest
{
    /// <summary>
    /// The expected volumes come from geometry. The capsule's height includes its caps: a cylinder
    /// of length 2 has 6.283 and the two halves of a ball 4.189, together 10.472. In the last row a
    /// box of 1 and one scaled by 2, so 8, stand three times in a ring: 27.
    /// </summary>
    [Theory]
    [InlineData(""" "$type": "Ball", "Radius": 1, "Sides": 48 """, 4.189f)]
    [InlineData(""" "$type": "Capsule", "Radius": 1, "Height": 4, "Sides": 48 """, 10.472f)]
    [InlineData(""" "$type": "Cone", "Radius": 1, "Height": 3, "Sides": 48 """, 3.142f)]
    [InlineData(""" "$type": "Torus", "Radius": 2, "Thickness": 0.5, "Sides": 48, "Steps": 32 """, 9.870f)]
    [InlineData(""" "$type": "Lathe", "Profile": [[0, 0], [1, 0], [1, 2], [0, 2]], "Sides": 48, "Bevel": 0.05 """, 6.283f)]
    [InlineData(""" "$type": "Box", "Size": [1, 2, 3] """, 6f)]
    [InlineData(""" "$type": "Box", "Size": [2, 2, 2], "Bevel": 0.5, "Steps": 12 """, 6.880f)]
    [InlineData(""" "$type": "Extrusion", "Depth": 2, "Outline": [[0, 0], [0, 3], [1, 3], [1, 1], [2, 1], [2, 3], [3, 3], [3, 0]] """, 14f)]
    [InlineData(""" "$type": "Extrusion", "Depth": 1, "Bevel": 0.05, "Round": 0.1, "Outline": [[0, 0], [4, 0], [4, 2], [0, 2]] """, 8f)]
    [InlineData(""" "$type": "Tube", "Sides": 48, "Path": [[0, 0, 0, 0.2], [0, -4, 0, 0.2], [0, -9, 0, 0.2]] """, 1.16f)]
    [InlineData(""" "$type": "Box", "At": [3, 0, 0], "Scale": [1, 2, 1], "Mirror": true """, 4f)]
    [InlineData(""" "$type": "Box", "At": [3, 0, 0], "Ring": 3, "Places": [[0, 0, 0], [0, 9, 0, 2, 45]] """, 27f)]
    public void SolidsAreClosedFaceOutwardsAndHaveTheirVolume(string part, float volume)
    {
        var shape = Load($"{{{part}}}");
        float sum = 0f;
        var open = Vector3.Zero;
        foreach (int[] triangle in shape.Triangles.Chunk(3))
        {
            var (a, b, c) = (shape.Positions[triangle[0]], shape.Positions[triangle[1]], shape.Positions[triangle[2]]);
            var area = Vector3.Cross(b - a, c - a);
            // The cross product points out of the front of the triangle, so no vertex normal may
            // lean to its back.
            Assert.All(triangle, i => Assert.True(Vector3.Dot(shape.Normals[i], area) >= 0f));
            (sum, open) = (sum + Vector3.Dot(a, area) / 6f, open + area);
        }

        // The tolerance of 1.5 percent leaves room for flat sides: a polygon of 48 sides has about
        // 0.3 percent less area than its circle.
        Assert.Equal(volume, sum, volume * 0.015f);
        Assert.True(open.Length() < 0.001f);
    }

    /// <summary>
    /// Low quality turns 40 sides into 28 and leaves 8 alone. With panels or waves the sides differ
    /// from each other, so all 40 must stay.
    /// </summary>
    [Theory]
    [InlineData(""" "$type": "Cone", "Sides": 8 """, 8)]
    [InlineData(""" "$type": "Cone", "Sides": 40 """, 28)]
    [InlineData(""" "$type": "Cone", "Sides": 40, "Panels": ["#FFFFFF", "#FF0000"] """, 40)]
    [InlineData(""" "$type": "Lathe", "Sides": 40, "Waves": 8, "Profile": [[1, 0, 0.1], [0, 1]] """, 40)]
    public void AtLowQualityARoundSolidHasFewerSidesUnlessTheyDiffer(string part, int sides)
    {
        Quality.Level = Quality.Low;
        // Points near the axis are dropped, as the angle of a tip or a centre says nothing about
        // the sides.
        Vector3[] rim = [.. Load($"{{{part}}}").Positions.Where(point => point.WithY(0f).Length() > 0.3f)];
        Assert.Equal(sides, rim.DistinctBy(point => MathF.Round(MathF.Atan2(point.X, point.Z), 2)).Count());
    }

    [Theory]
    [InlineData(75, 34)]
    [InlineData(0, 144)]
    public void SmoothFacesShareTheirVertices(int smooth, int vertices)
    {
        var shape = Load($$"""{"$type": "Ball", "Sides": 8, "Smooth": {{smooth}}}""");
        Assert.Equal(vertices, shape.Positions.Length);
    }

    [Fact]
    public void AnIncludedShapeKeepsItsPaintAndTakesTheRestFromOutside()
    {
        // Raised by 5, the red box spans -0.5 to 0.5 and keeps its colour. The unpainted one spans
        // 4.5 to 5.5 and takes the outer shade, black at its foot and blue at its top.
        AddFile("cap.shape", """{"Parts": [{"$type": "Box", "Colour": "#FF0000", "At": [0, -5, 0]}, {"$type": "Box", "Glow": 1}]}""");
        var shape = Load("""{"$type": "Include", "Shape": "cap", "Shade": ["#000000", "#0000FF"], "At": [0, 5, 0]}""");

        Assert.Equal(
            [(-0.5f, new Colour32(255, 0, 0), 0f), (0.5f, new(255, 0, 0), 0f), (4.5f, new(0, 0, 0), 1f), (5.5f, new(0, 0, 255), 1f)],
            shape.Positions.Select((position, i) => (position.Y, shape.Colours[i], shape.Glow[i])).Distinct().OrderBy(vertex => vertex.Y));
    }

    [Fact]
    public void AChangeInAnIncludedShapeReachesThoseBuiltFromIt()
    {
        AddFile("core.shape", """{"Parts": [{"$type": "Box"}]}""");
        AddFile("shell.shape", """{"Parts": [{"$type": "Include", "Shape": "core"}]}""");
        var shape = Load("""{"$type": "Include", "Shape": "shell"}""");
        Assert.Equal(Vector3.One, shape.Bounds.Size);

        // The shape is not loaded again: the one already held must show the new size, through two
        // levels of inclusion.
        AddFile("core.shape", """{"Parts": [{"$type": "Box", "Size": 3}]}""");

        Assert.Equal(new Vector3(3), shape.Bounds.Size);
    }

    [Fact]
    public void AMissingIncludeShowsAsALoudBox()
    {
        Assert.Equal([new Colour32(255, 0, 255)], Load("""{"$type": "Include", "Shape": "gone"}""").Colours.Distinct());
        ExpectError("gone");
    }

    [Fact]
    public void AShapeThatIncludesItselfIsReported()
    {
        // The included name is the one Load writes to. 36 indices are the 12 triangles of the box
        // alone, so the inner inclusion adds nothing.
        Assert.Equal(36, Load("""{"$type": "Box"}, {"$type": "Include", "Shape": "thing"}""").Triangles.Length);
        ExpectError("includes itself");
    }

    /// <summary>
    /// Takes the parts without their enclosing brackets, so several can be passed, separated by
    /// commas.
    /// </summary>
    private Shape Load(string parts)
    {
        AddFile("thing.shape", $$"""{"Parts": [{{parts}}]}""");
        return Content.Load<Shape>("thing")!;
    }
}
