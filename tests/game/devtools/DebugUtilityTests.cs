namespace Tests;

public sealed class DebugUtilityTests : WorldTest
{
    [Fact]
    public void AGuardedObjectComesBackOnButCanBeDestroyed()
    {
        SceneObject guarded = MakeObject("""{ "components": { "DisableError": {} }, "children": [{ "components": { "Camera": {} } }] }""");
        for (int times = 0; times < 2; times++)
        {
            guarded.SetActive(false);
            Assert.True(guarded.ActiveSelf && guarded.GetComponentInChildren<Camera>()!.IsRunning);
        }

        guarded.Destroy();
        Step();
        Assert.Null(SceneObject.FindFirst<DisableError>());
    }

    [Fact]
    public void ChildMeshesBecomeOneAndStayWhereTheyWere()
    {
        SceneObject root = MakeObject("""
            { "position": [0, 5, 0], "scale": 2, "children": [
              { "position": [-2, 0, 0], "components": { "Renderer": { "Mesh": "meshes/quad" } } },
              { "components": { "Renderer": {} } },
              { "position": [2, 0, 0], "components": { "Renderer": { "Mesh": "meshes/quad" } } }
            ] }
            """);
        Heptarc.Utils.MeshCombiner.Combine(root);

        Renderer whole = Assert.Single(root.GetInterfacesInChildren<Renderer>());
        Assert.Equal((12, new Vector3(-5f, 4f, 0f), new Vector3(5f, 6f, 0f)), (whole.Mesh!.Triangles.Length, whole.Bounds.Min, whole.Bounds.Max));
    }

    [Fact]
    public void OnlyTheLoudAssertionsSpeak()
    {
        DebugUtil.Assert(false, "silent");
        DebugUtil.AssertLog(true, "silent");
        DebugUtil.AssertLog(false, "logged");
        Assert.Throws<TimeoutException>(() => DebugUtil.Assert(false, new TimeoutException("thrown")));

        Assert.Equal((1, 1), (ExpectError("AssertLog Failed: logged"), ExpectError("Assert Failed: thrown")));
    }
}
