/*
 * Lists loaded objects of one chosen kind from an ObjectStore, which is a snapshot filled once in
 * its constructor. The button at the top switches between the list of kinds and the rows of the
 * current kind. Whatever is destroyed after the snapshot keeps its row and reads NULL until
 * Refresh builds a new store.
 */
namespace Zimbler.DevTools;

/// <summary>Everything of one kind that is loaded.</summary>
public sealed class ObjectsWindow(Arbiscope owner) : ConsoleWindow(owner)
{
    private const float Row = 40f;

    private ObjectStore m_ObjectStore = new();
    private eObjectTypes m_ObjectType;
    private bool m_Choosing;

    public override Vector2 Size => VirtualScreen.Size * 0.75f;

    public override void Draw(Gui gui)
    {
        if (gui.Button($"Type:{Counted(m_ObjectType)}", height: Row, chosen: m_Choosing))
        {
            m_Choosing = !m_Choosing;
            ScrollToTop();
        }

        if (m_Choosing)
        {
            DrawKinds(gui);
        }
        else
        {
            DrawObjects(gui);
        }
    }

    private string Counted(eObjectTypes kind) => $"{kind} ({m_ObjectStore[kind].Count})";

    private void DrawKinds(Gui gui)
    {
        using Gui.Scope list = List(gui);
        foreach (eObjectTypes kind in Enum.GetValues<eObjectTypes>())
        {
            if (gui.Indent(Size.X / 3f).Button(Counted(kind), height: Row))
            {
                (m_ObjectType, m_Choosing) = (kind, false);
                // The list changes length with the kind, so the old scroll position means nothing
                // for the new rows.
                ScrollToTop();
            }
        }
    }

    private void DrawObjects(Gui gui)
    {
        if (gui.Button("Refresh", gui.Width / 2f, Row))
        {
            // The order made by Sort lives in the store, so a refresh also returns the rows to the
            // order in which they were found.
            m_ObjectStore = new ObjectStore();
            ScrollToTop();
        }

        if (gui.Beside().Button("Sort", height: Row))
        {
            m_ObjectStore.Sort(m_ObjectType);
            ScrollToTop();
        }

        using Gui.Scope list = List(gui);
        foreach (LoadedObject row in m_ObjectStore[m_ObjectType])
        {
            // Counting a mesh's triangles builds it.
            if (!gui.Skips(Gui.LineHeight))
            {
                gui.Label(row.DisplayName);
            }
        }
    }
}
