/*
 * Shows the scene's objects as an indented tree and the transform, texture and active switch of
 * the one chosen last. DrawLevel calls itself for the children of the open node, and
 * m_HierarchySelection holds one node for each depth, so opening a node closes its open sibling.
 * The roots are a snapshot, while children are read anew at each draw.
 */
namespace Zimbler.DevTools;

/// <summary>The scene tree with one branch open, and the transform of the object that was chosen last.</summary>
public sealed class HierarchyWindow(Arbiscope owner) : ConsoleWindow(owner)
{
    private const float Row = 32f;
    private const float Thumbnail = 100f;

    // The chosen object of each level.
    private readonly Dictionary<int, Transform?> m_HierarchySelection = [];
    /// <summary>
    /// Taken when the window opens and again on Refresh; a root that is created or activated in
    /// between is missing until then.
    /// </summary>
    private Transform[] m_RootTransformList = ActiveRoots();
    private Transform? m_Selected;
    private bool m_HierarchyTransformLocal = true;

    public override Vector2 Size => VirtualScreen.Size * 0.75f;

    public override void Draw(Gui gui)
    {
        if (gui.Button("Refresh", gui.Width / 2f, 40f))
        {
            (m_RootTransformList, m_Selected) = (ActiveRoots(), null);
            // Clearing level 0 folds the whole tree, as deeper levels are drawn only below an open
            // root. Their entries stay, so opening the same root again brings back its old branch.
            m_HierarchySelection.Remove(0);
            ScrollToTop();
        }

        gui.Beside().Toggle("Local Transform", ref m_HierarchyTransformLocal, height: 40f);
        if (m_Selected != null)
        {
            DrawDetails(gui, m_Selected);
        }

        gui.Line();
        using Gui.Scope list = List(gui);
        DrawLevel(gui, m_RootTransformList, 0);
    }

    private static Transform[] ActiveRoots() => [.. Scenes.AllRoots.Where(root => root != null && root.ActiveSelf).Select(root => root.Transform)];

    private static string Text(Vector3 vector) => $"({vector.X:F3}, {vector.Y:F3}, {vector.Z:F3})";

    private void DrawDetails(Gui gui, Transform shown)
    {
        // No picture unless there is a renderer whose first material exists and has a main
        // texture.
        if (shown.GetComponent<Renderer>() is { Materials: [{ } material, ..] } && material.Values.GetTexture("_MainTex") is { } texture)
        {
            gui.Picture(texture, new Rect(gui.Width - Thumbnail, gui.Bottom, Thumbnail, Thumbnail));
        }

        bool active = shown.SceneObject.ActiveSelf;
        // This height and the three labels below add up to that of the thumbnail.
        if (gui.Toggle(shown.Name, ref active, height: Thumbnail - 3f * Gui.LineHeight))
        {
            // Put off so that the tree does not change while it is being drawn.
            gui.Later(() => shown.SceneObject.SetActive(active));
        }

        gui.Label(m_HierarchyTransformLocal ? $"  localPos {Text(shown.LocalPosition)}" : $"  WorldPos {Text(shown.Position)}");
        gui.Label(m_HierarchyTransformLocal ? $"  localRot {Text(shown.LocalEulerAngles)}" : $"  WorldRot {Text(shown.EulerAngles)}");
        gui.Label($"  localScale    {Text(shown.LocalScale)}");
    }

    private void DrawLevel(Gui gui, ReadOnlySpan<Transform> siblings, int level)
    {
        foreach (Transform node in siblings)
        {
            if (node == null)
            {
                gui.Indent(20f * level).Label("NULL", height: Row);
                continue;
            }

            bool open = m_HierarchySelection.GetValueOrDefault(level) == node;
            gui.Identify(node.Id);
            // Closing a node empties its level but leaves m_Selected, so the details stay on view.
            if (gui.Indent(20f * level).Toggle(node.Name, ref open, height: Row, colour: node.SceneObject.ActiveSelf ? Colour.White : GuiColours.Red))
            {
                (m_HierarchySelection[level], m_Selected) = open ? (node, node) : (null, m_Selected);
            }

            if (open)
            {
                DrawLevel(gui, node.Children, level + 1);
            }
        }
    }
}
