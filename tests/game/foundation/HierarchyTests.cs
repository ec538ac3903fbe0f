/*
 * Exercises searching, sorting, copying, replacing, walking and measuring of a scene hierarchy.
 * The constructor builds the same small tree for each test, with children b, a, c and x under the
 * root, and tests compare either the joined child names or full paths. Notes sit only at the ends
 * of the four created paths, which decides what the receiver walks can find.
 */
namespace Tests;

public sealed class HierarchyTests : WorldTest
{
    private readonly Transform m_Root;

    public HierarchyTests()
    {
        m_Root = new SceneObject("root").Transform;
        // The leading slash and the space before y are dropped. The middle objects b, a and b/x
        // get no Note.
        Array.ForEach(["b/x/x", "/a/ y", "c", "x"], path => m_Root.FindOrCreateChildTransform(path).SceneObject.AddComponent<Note>());
    }

    private string Children => string.Concat(m_Root.Children.ToArray().Select(child => child.Name));

    [Fact]
    public void Paths_are_made_once_and_found_at_any_depth()
    {
        Assert.Same(m_Root.FindInChildren("y"), m_Root.FindOrCreateChildTransform("a/y"));
        Assert.Same(m_Root, m_Root.FindOrCreateChildTransform(""));
        // The direct child wins over root/b/x, though b comes first among the children.
        Assert.Equal("root/x", Generic.SceneObjectPath(m_Root.FindInChildren("x")!.SceneObject));
        // Here the order is depth first, and GetPath begins with a slash where SceneObjectPath
        // does not.
        Assert.Equal(["/root/b/x", "/root/b/x/x", "/root/x"], m_Root.FindManyInChildren("x").Select(found => found.GetPath()));
        Assert.Empty(m_Root.FindManyComponentsInChildren<Camera>("x"));
    }

    [Fact]
    public void Only_components_are_listed_for_an_interface()
    {
        Assert.Contains(typeof(QzVideoAds), SceneObject_GetInterfacesInChildren.GetOrBuildTypes(typeof(QzAdManager.AdHandler)));
        Assert.Empty(SceneObject_GetInterfacesInChildren.GetOrBuildTypes(typeof(IBackend)));
    }

    [Fact]
    public void Children_are_sorted_and_destroyed()
    {
        m_Root.SortChildrenByName();
        Assert.Equal("abcx", Children);

        Transform b = At("b");
        b.DestroyChildren();
        // No step is run in between, so the children have to be detached within the call.
        Assert.Equal(0, b.ChildCount);
        Generic.DestroyChildren(m_Root);
        Assert.Equal("", Children);
    }

    [Fact]
    public void A_selection_is_copied_without_repeats_or_descendants()
    {
        // The child y is already part of the copy of a, the null is skipped and the repeated a
        // counts once.
        SceneObject copy = Assert.Single(SceneObjectExt.Duplicate([At("a").SceneObject, At("a/y").SceneObject, null, At("a").SceneObject]));

        Assert.Equal("/root/a/y", copy.Transform.GetChild(0).GetPath());
        // Both objects named a now stand last, so the original has left its place after b as well.
        Assert.Equal("bcxaa", Children);
    }

    [Fact]
    public void A_replacement_takes_the_place_of_the_original()
    {
        At("a").LocalPosition = Vector3.One;
        Generic.ReplaceSceneObject(At("a").SceneObject, At("c").SceneObject);

        // The object now between b and x bears the name a, and the next assertion shows it also
        // has the child y and the position of a.
        Assert.Equal("bax", Children);
        Assert.Equal(Vector3.One, At("a/y").Position);
    }

    /// <summary>
    /// With b inactive and two notes disabled, only c is left for the walk that skips inactive
    /// ones.
    /// </summary>
    [Theory]
    [InlineData(false, "root/c")]
    [InlineData(true, "root/b/x/x root/a/y root/c root/x")]
    public void Receivers_are_walked_depth_first_even_while_they_leave(bool includeInactive, string expected)
    {
        At("b").SceneObject.SetActive(false);
        At("a/y").GetComponent<Note>()!.Enabled = At("x").GetComponent<Note>()!.Enabled = false;
        List<string> seen = [];
        m_Root.UnknownReceiver<Note>(note =>
        {
            seen.Add(Generic.SceneObjectPath(note.SceneObject));
            // Destroying the object during the walk must not make it skip the next one.
            note.SceneObject.Destroy();
        }, includeInactive);

        Assert.Equal(expected, string.Join(' ', seen));
    }

    [Fact]
    public void A_failing_callback_ends_only_the_walk_that_includes_inactive_objects()
    {
        static void Fail(Note note) => throw new InvalidOperationException("sour note");

        Assert.Throws<InvalidOperationException>(() => m_Root.UnknownReceiver<Note>(Fail, includeInactive: true));
        m_Root.UnknownReceiver<Note>(Fail);
        // Without inactive objects each exception is logged and the walk goes on, hence one error
        // for each of the four notes.
        Assert.Equal(4, ExpectError("sour note"));
    }

    [Fact]
    public void A_hierarchy_is_measured_by_the_parts_asked_for()
    {
        At("a").Position = new Vector3(10, 0, 0);
        At("a").SceneObject.AddComponent<BoxCollider>().Size = new Vector3(2);
        At("c").Position = new Vector3(20, 0, 0);
        At("c").SceneObject.AddComponent<Renderer>().Mesh = QuadMesh.Shared;

        // The second argument of Bounds is the half size, so this box runs from 9 to 11 in X.
        Assert.Equal(new Bounds(new(10, 0, 0), Vector3.One), m_Root.SceneObject.Bounds(EncapsulateFlags.Colliders));
        // The quad at 20 is one unit wide and extends the box to 20.5.
        Assert.Equal(
            Bounds.FromMinMax(new(9, -1, -1), new(20.5f, 1, 1)),
            m_Root.SceneObject.Bounds(EncapsulateFlags.Colliders | EncapsulateFlags.MeshFilters));
        Assert.Equal(default, SceneObject_Bounds.MeshBounds([], Matrix4x4.Identity));
    }

    /// <summary>
    /// The path has to exist; the null check is suppressed.
    /// </summary>
    private Transform At(string path) => m_Root.Find(path)!;
}
