/*
 * Builds scene objects from JSON snippets and checks what three kinds of decoration make of them:
 * a random pick from a list, one mesh shared by several renderers, and children spread along a
 * path. Each test makes its own objects and reads the outcome from their transforms, meshes or the
 * log, so none depends on another.
 */
namespace Tests;

public sealed class DecorationTests : WorldTest
{
    [Fact]
    public void ARandomDecorationSkipsEmptyEntriesAndComplainsOfAnEmptyList()
    {
        var one = MakeObject<RNDSceneObject>(""" "m_SceneObjects": [null, "levels/parts/volume", null] """);
        var none = MakeObject<RNDSceneObject>("");

        Assert.Equal((1, 0), (one.Transform.ChildCount, none.Transform.ChildCount));
        // Two of the three entries are null, yet one message must cover them both.
        Assert.Single(Logged, entry => entry.Message.Contains("contains null elements"));
        Assert.Equal(1, ExpectError("contains no valid objects"));
    }

    [Fact]
    public void AllRenderersGetTheOneMeshThatWasDrawn()
    {
        // Twelve draws make it unlikely that one mesh is missed: with even odds all twelve agree
        // once in 2048 runs.
        SceneObject[] made = [.. Enumerable.Range(0, 12).Select(_ => MakeObject("""
            { "components": { "Renderer": {}, "RNDMeshSwapper": { "m_Meshes": ["effects/splatter/blot", "effects/splatter/burst"], "m_MeshFilters": [".", "./Twin"] } },
              "children": [{ "name": "Twin", "components": { "Renderer": {} } }] }
            """))];

        Assert.All(made, swapper => Assert.Same(swapper.GetComponent<Renderer>()!.Mesh, swapper.Transform.GetChild(0).GetComponent<Renderer>()!.Mesh));
        Assert.Equal(2, made.Select(swapper => swapper.GetComponent<Renderer>()!.Mesh!.Name).Distinct().Count());
    }

    [Fact]
    public void AnObjectPathSpreadsItsChildren()
    {
        SceneObject path = MakeObject("""
            { "components": { "ObjectPath": { "m_Lenght": 20, "m_Width": 8, "m_PositionCurve": [[0, 0, 1], [1, 1, 1]] } }, "children": [{}, {}, {}, {}] }
            """);

        path.SendMessage("UpdatePath");

        // Four children stand at 0, 1/4, 2/4 and 3/4 of the path, so the last stops short of its
        // end: 3/4 of width 8 and of length 20 gives (6, 0, 15).
        Assert.Equal([new(0, 0, 0), new(2, 0, 5), new(4, 0, 10), new Vector3(6, 0, 15)], path.Transform.Children.ToArray().Select(child => child.LocalPosition));
    }
}
