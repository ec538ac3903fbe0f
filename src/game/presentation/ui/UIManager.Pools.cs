/*
 * Supplies the stack with panel instances and takes them back. A panel's parent tells whether it
 * is free: the pool area holds the free ones, storage those in use but hidden, the display area
 * those that are seen. GetPanel takes a free instance or copies a template, and ReleasePanel puts
 * it back into the pool or destroys it. CreatePools has to run first, since the other methods
 * search and fill the areas that it makes.
 */
namespace Zimbler.Presentation;

// Panels that do not show are parked in inactive areas, where they cost nothing.
public sealed partial class UIManager
{
    [Authored]
    private Transform? m_DisplayArea;

    /// <summary>
    /// EntryOf appends templates from the folder at run time. It adds at the end, so indices found
    /// earlier stay valid.
    /// </summary>
    [Authored]
    private PooledPanel[] m_UIPanels = [];

    /// <summary>Any template in or below this folder that is named like a panel's class is that panel's, without an entry above.</summary>
    [Authored]
    private string? m_PanelFolder;

    private Transform? m_StorageArea;
    private Transform? m_PoolArea;
    private Transform? m_DeleteArea;

    /// <summary>A free instance of exactly this class, made from its template when the pool has none.</summary>
    public T? GetPanel<T>()
        where T : UIPanel
    {
        UIPanel? panel = FindFreePanel(typeof(T));
        if (panel == null)
        {
            panel = InstantiatePanelOf(typeof(T));
        }

        if (panel == null)
        {
            Logger.Error($"UIManager: Requested panel of type {typeof(T).Name} could not be found in the UIPanels list.");
            return null;
        }

        // A new copy starts in the pool area too, so the panel has to leave it here; otherwise the
        // next request for this class would get the same instance.
        HideOrderTransform(panel);
        return (T)panel;
    }

    internal void ShowOrderTransform(UIPanel panel) => panel.Transform.SetParent(m_DisplayArea, keepWorldPose: false);

    internal void HideOrderTransform(UIPanel panel) => panel.Transform.SetParent(m_StorageArea, keepWorldPose: false);

    /// <summary>
    /// Called by _Popped before OnPoppedFromStack, so a callback that pushes the same class can get
    /// this very instance back.
    /// </summary>
    internal void ReleasePanel(UIPanel panel)
    {
        Type type = panel.GetType();
        int entry = EntryOf(type);
        if (entry < 0)
        {
            Logger.Error($"UIManager: Could not find panel of type {type.Name} in UIPanels pool list. Destroying this panel.");
        }
        else if (CountFreePanels(type) < m_UIPanels[entry].PoolCount)
        {
            // With a PoolCount of 2, a panel is kept while 0 or 1 of its class are free; at 2
            // free, 2 < 2 fails and it is destroyed.
            panel.Transform.SetParent(m_PoolArea, keepWorldPose: false);
            return;
        }

        panel.Transform.SetParent(m_DeleteArea, keepWorldPose: false);
        panel.SceneObject.Destroy();
    }

    /// <summary>The template that the folder has for exactly this class.</summary>
    internal UIPanel? FindInFolder(Type type)
    {
        // The slash before the name makes the whole file name count: a class Shop is found in any
        // subfolder, but BigShop is not taken for it.
        string folder = m_PanelFolder + "/", name = $"/{type.Name}{Content.TemplateExtension}";
        string? file = Content.Files.FirstOrDefault(
            file => file.StartsWith(folder, StringComparison.Ordinal) && file.EndsWith(name, StringComparison.Ordinal));
        UIPanel? template = file != null ? Content.Load<UIPanel>(file[..^Content.TemplateExtension.Length]) : null;
        return IsOfClass(template, type) ? template : null;
    }

    /// <summary>
    /// The match is exact, so a panel of a derived class does not count. Null gives false, which
    /// lets searches pass over empty entries.
    /// </summary>
    private static bool IsOfClass(UIPanel? panel, Type type) => panel != null && panel.GetType() == type;

    private static Transform DuplicatePanelArea(Transform source, string name)
    {
        SceneObject area = source.SceneObject.Copy(source.Parent);
        area.Name = name;
        area.SetActive(false);
        return area.Transform;
    }

    private void CreatePools(Transform displayArea)
    {
        m_StorageArea = DuplicatePanelArea(displayArea, "Area_Storage");
        m_PoolArea = DuplicatePanelArea(displayArea, "Area_Pool");
        m_DeleteArea = DuplicatePanelArea(displayArea, "Area_Delete");
        World.Doors.Workshop?.LoadAhead(m_PanelFolder + "/");
        foreach (PooledPanel pooled in m_UIPanels)
        {
            if (pooled.Panel == null)
            {
                Logger.Error(
                    "UIManager: Found a null reference inside the UIPanel list. Continuing initialization of UIManager singleton.");
                continue;
            }

            for (int i = 0; i < pooled.PoolCount; i++)
            {
                InstantiatePanel(pooled.Panel);
            }
        }
    }

    private UIPanel InstantiatePanel(UIPanel template) => template.Copy(m_PoolArea);

    private UIPanel? InstantiatePanelOf(Type type)
    {
        // This only reports: the search below passes over empty entries and may still find the
        // class.
        if (Array.Exists(m_UIPanels, static pooled => pooled.Panel == null))
        {
            Logger.Error("UIManager: UIPanels list contains a null panel reference.");
        }

        int entry = EntryOf(type);
        return entry >= 0 ? InstantiatePanel(m_UIPanels[entry].Panel!) : null;
    }

    // The folder's panels join the list when they are first asked for.
    private int EntryOf(Type type)
    {
        int entry = Array.FindIndex(m_UIPanels, pooled => IsOfClass(pooled.Panel, type));
        // A template found once becomes an entry, so later calls need no folder search. Its
        // PoolCount of 1 lets one released instance stay. A class without a template gives -1, and
        // the folder is searched again on the next call.
        if (entry < 0 && FindInFolder(type) is { } template)
        {
            entry = m_UIPanels.Length;
            m_UIPanels = [.. m_UIPanels, new PooledPanel(template, poolCount: 1)];
        }

        return entry;
    }

    private UIPanel? FindFreePanel(Type type)
    {
        for (int i = 0; i < m_PoolArea!.ChildCount; i++)
        {
            UIPanel? panel = m_PoolArea.GetChild(i).GetComponent<UIPanel>();
            if (panel == null)
            {
                Logger.Warning("UIManager: The pool area holds an object that is no panel.");
            }
            else if (IsOfClass(panel, type))
            {
                return panel;
            }
        }

        return null;
    }

    /// <summary>
    /// Counted from the pool area itself, so there is no separate number to keep in step when
    /// panels move.
    /// </summary>
    private int CountFreePanels(Type type)
    {
        int count = 0;
        for (int i = 0; i < m_PoolArea!.ChildCount; i++)
        {
            count += IsOfClass(m_PoolArea.GetChild(i).GetComponent<UIPanel>(), type) ? 1 : 0;
        }

        return count;
    }

    /// <summary>A panel's template, and how many free instances of it are kept.</summary>
    public struct PooledPanel(UIPanel panel, uint poolCount)
    {
        [Authored]
        private UIPanel? m_Panel = panel;

        [Authored]
        private uint m_PoolCount = poolCount;

        public readonly UIPanel? Panel => m_Panel;

        public readonly uint PoolCount => m_PoolCount;

        public override readonly string ToString() => m_Panel != null ? $"{m_Panel.SceneObject.Name}: {m_PoolCount}" : "";
    }
}
