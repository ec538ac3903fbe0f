/*
 * Creates rows, groups and branches as numbered scene objects, and finds the row that comes before
 * another. CreateNumbered puts the object under its parent and adds its component. Most makers
 * then call AtHeightOfPrevious, which copies the height of what GetPreviousRow finds, so the
 * object must have its place among its siblings first.
 */
namespace Zimbler.Level;

// Tools for code that builds a level out of objects, without a course.
public static partial class LevelHelpers
{
    public static SceneObject CreateRow(Transform parent, bool manual) =>
        AtHeightOfPrevious(CreateNumbered("Rows", manual ? typeof(ManualRow) : typeof(TemplateRow), parent));

    /// <summary>A row of the same kind and height, right after this one.</summary>
    public static SceneObject InsertRow(Transform row)
    {
        Type? kind = row.GetComponent<ManualRow>()?.GetType() ?? row.GetComponent<TemplateRow>()?.GetType();
        SceneObject created = CreateNumbered("Rows", kind, row.Parent, row.ChildCount);
        // A new child comes last. Moving it to 3 when the row is at 2 pushes the later rows back
        // by one.
        created.Transform.SiblingIndex = row.SiblingIndex + 1;
        return AtHeightOf(created, row);
    }

    public static SceneObject CreateRandomRow(Transform parent) => AtHeightOfPrevious(CreateNumbered("Random Rows", typeof(RandomRows), parent));

    /// <summary>Nothing without a level root.</summary>
    public static SceneObject? CreateRowGroup() => CreateUnderRoot("Row Group", typeof(RowGroup));

    public static SceneObject? CreateBranch() => CreateUnderRoot("Branch", typeof(BranchRootRow));

    public static SceneObject CreateBranchPath(Transform parent)
    {
        // The path stays at its parent's height. Its trigger reaches from 2 below it to 18 above,
        // 20 to each side and 2.5 to the front and back.
        SceneObject created = CreateNumbered("Branch Path", typeof(BranchPath), parent);
        created.Layer = HeroLayers.Triggers;
        BoxCollider volume = created.AddComponent<BoxCollider>();
        (volume.Centre, volume.Size, volume.IsTrigger) = (new Vector3(0, 8, 0), new Vector3(40, 20, 5), true);
        return created;
    }

    /// <summary>The row before this one. The first row of a chunk or of random rows looks into the group before its own.</summary>
    public static Transform? GetPreviousRow(Transform row)
    {
        if (row.Parent == null || row.SiblingIndex > 0)
        {
            return SiblingBefore(row);
        }

        // A template row goes up two levels, past its chunk to the object that holds it; a manual
        // row in random rows goes up one. Other first children get null, and so no previous row.
        Transform? before = SiblingBefore(
            Has<TemplateRow>(row) ? row.Parent.Parent : Has<ManualRow>(row) && Has<RandomRows>(row.Parent) ? row.Parent : null);
        if (before == null || !Has<BaseRow>(before) || before.ChildCount == 0)
        {
            return null;
        }

        // There is a first child, as a group without children has returned above. Random rows give
        // their last child, a template reference the last row in its chunk or else the chunk
        // itself, and other rows stand for themselves.
        Transform chunk = before.GetChild(0);
        return Has<RandomRows>(before) ? before.Children[^1]
            : Has<TemplateReference>(before) ? chunk.Children.ToArray().LastOrDefault(Has<BaseRow>) ?? chunk
            : before;
    }

    /// <summary>True when there is a problem, which is logged.</summary>
    public static bool ValidateTemplate(SceneObject? template, string name)
    {
        if (template == null)
        {
            Logger.Error($"Validation ERROR: Missing Template - {name}");
        }

        return template == null;
    }

    private static bool Has<T>(Transform transform)
        where T : Component => transform.GetComponent<T>() != null;

    /// <summary>
    /// Null for a missing transform, one without a parent and a first child.
    /// </summary>
    private static Transform? SiblingBefore(Transform? transform) =>
        transform is { Parent: { } parent, SiblingIndex: > 0 } ? parent.GetChild(transform.SiblingIndex - 1) : null;

    private static SceneObject? CreateUnderRoot(string name, Type kind) =>
        GetLevelRoot() is { } root ? AtHeightOfPrevious(CreateNumbered(name, kind, root.Transform)) : null;

    private static SceneObject CreateNumbered(string name, Type? kind, Transform? parent, int? number = null)
    {
        // The children are counted before the new one joins them, so numbers start at 00 and a
        // third child gets 02. Without a parent or a number, nothing follows the name.
        var created = new SceneObject($"{name} {number ?? parent?.ChildCount:00}");
        created.Transform.SetParent(parent, keepWorldPose: false);
        if (kind != null)
        {
            created.AddComponent(kind);
        }

        return created;
    }

    /// <summary>
    /// With no row before it, the object is compared with itself and so keeps its height.
    /// </summary>
    private static SceneObject AtHeightOfPrevious(SceneObject row) => AtHeightOf(row, GetPreviousRow(row.Transform) ?? row.Transform);

    private static SceneObject AtHeightOf(SceneObject row, Transform other)
    {
        row.Transform.Position = row.Transform.Position.WithY(other.Position.Y);
        return row;
    }
}
