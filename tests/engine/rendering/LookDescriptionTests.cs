/*
 * Checks textures, shaders and meshes apart from any drawing: painted pixels, the uniforms read
 * from shader text, and how faulty input is turned down. Most tests write their content with
 * AddFile and then load it by name. A wrong shader throws to its caller, whereas wrong mesh
 * geometry is only reported and leaves the mesh as it was.
 */
namespace Tests;

/// <summary>Textures, shaders and meshes as they come from content or code.</summary>
public sealed class LookDescriptionTests : WorldTest
{
    [Fact]
    public void TextureLayersLieOverEachOtherAndRowsRunUpwards()
    {
        AddFile("t.texture", """
            { "Width": 3, "Height": 3, "Layers": [
              { "Pattern": "Vertical", "Gradient": [[0.3, "#FF0000"], [0.7, "#0000FF"]] },
              { "Pattern": "Radial", "Gradient": [[0.1, "#00FF00"], [0.5, "#00FF0000"]] } ] }
            """);

        var pixels = Content.Load<Texture>("t")!.Paint();

        // Indices 1, 4 and 7 are the middle column, row * 3 + 1. Red, the low end of the gradient,
        // comes first, so row 0 is the bottom. The green spot covers the centre and must have
        // faded out one pixel away.
        Assert.Equal([new Colour32(255, 0, 0), new Colour32(0, 255, 0), new Colour32(0, 0, 255)], [pixels[1], pixels[4], pixels[7]]);
    }

    [Fact]
    public void BillowsTileWithoutASeam()
    {
        var layer = new TextureLayer { Pattern = TexturePattern.Billows, Gradient = new Gradient((0, Colour.Black), (1, Colour.White)) };

        for (float along = 0; along < 1; along += 0.07f)
        {
            // The far edge is sampled just short of 1, because at 1 itself a pattern that wraps
            // would match without proving anything.
            Assert.Equal(layer.ColourAt(new Vector2(0, along)).R, layer.ColourAt(new Vector2(0.9999f, along)).R, 0.01f);
            Assert.Equal(layer.ColourAt(new Vector2(along, 0)).R, layer.ColourAt(new Vector2(along, 0.9999f)).R, 0.01f);
        }
    }

    [Fact]
    public void AShaderKnowsItsValuesAndTheirDefaultsThroughIncludes()
    {
        AddFile("shaders/Common.glsl", "uniform mat4 _View;\nuniform float _Far = -2.5;\n");
        AddFile("shaders/Part.glsl", "uniform vec3 _Way = vec3(1, 0.5, -3);\nuniform sampler2D _Map;\n");
        AddFile("shaders/Whole.glsl", "#vertex\n#include \"Part\"\n#fragment\n#include \"Part\"\n");

        // Common's uniforms are there although Whole does not include it, the matrix is left out,
        // and Part's appear once despite two includes. Components without a default are zero.
        Assert.Equal(
            [("float", "_Far", new Vector4(-2.5f, 0, 0, 0)), ("vec3", "_Way", new Vector4(1, 0.5f, -3, 0)), ("sampler2D", "_Map", default)],
            ShaderSource.Load("Whole").Uniforms);
    }

    /// <summary>
    /// A null text stands for a file that does not exist.
    /// </summary>
    [Theory]
    [InlineData(null, "no shader file 'Bad'")]
    [InlineData("#vertex\n", "#fragment")]
    [InlineData("#include \"Bad\"\n", "includes itself")]
    public void AWrongShaderFileSaysWhatIsWrong(string? text, string problem)
    {
        AddFile("shaders/Bad.glsl", text);

        Assert.Contains(problem, Assert.Throws<ContentException>(() => ShaderSource.Load("Bad")).Message);
    }

    [Fact]
    public void AMeshRefusesTrianglesThatPointPastItsVertices()
    {
        var mesh = new Mesh();
        mesh.SetGeometry([Vector3.Zero, Vector3.UnitZ, Vector3.UnitX], [0, 1, 2]);
        // One vertex cannot serve indices up to 2, so this call is refused and the first triangle
        // stays, with normals worked out as Z cross X = Y.
        mesh.SetGeometry([Vector3.Zero], [0, 1, 2]);

        ExpectError("[Mesh]");
        Assert.Equal([Vector3.UnitY, Vector3.UnitY, Vector3.UnitY], mesh.Normals);
    }
}
