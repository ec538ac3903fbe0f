/*
 * Holds the registered views in a static list, so they can be added before this component exists.
 * While enabled, it runs `DrawingPass` on each `World.BeforeDrawing`, which creates the `Gui` for
 * the first shown view and has it draw them. `Finished` then hands out that `Gui` until a pass
 * finds no shown view or the component is disabled.
 */
namespace Zimbler.DevTools;

/// <summary>Owns the ImGui context, which it makes when something first has to be drawn, and runs the drawing pass.</summary>
public sealed class DebugGui : Component
{
    private static readonly List<IDebugView> s_Views = [];

    private Gui? m_Gui;
    private bool m_Drew;

    static DebugGui() => World.OnReset(s_Views.Clear);

    public static DebugGui? Instance { get; private set; }

    /// <summary>None unless something was drawn in this frame.</summary>
    public static Gui? Finished => Instance is { m_Drew: true } ? Instance.m_Gui : null;

    public static void Add(IDebugView view) => s_Views.Add(view);

    public static void Remove(IDebugView view) => s_Views.Remove(view);

    protected override void OnCreate() => Instance = this;

    protected override void OnEnable() => World.BeforeDrawing += DrawingPass;

    protected override void OnDisable()
    {
        World.BeforeDrawing -= DrawingPass;
        Rest();
    }

    protected override void OnDestroy()
    {
        m_Gui?.Dispose();
        Instance = null;
    }

    private void DrawingPass()
    {
        // No ImGui frame runs without a shown view, so the last one's windows must be cleared or
        // they would go on covering the pointer.
        if (!s_Views.Exists(static view => view.IsShown))
        {
            Rest();
            return;
        }

        try
        {
            m_Gui ??= new Gui();
        }
        catch (DllNotFoundException)
        {
            Logger.Error("[DebugGui] ImGui has no native code for this machine; the game goes on without the console.");
            // Destroying the object keeps the failed load from being tried again every frame.
            SceneObject.Destroy();
            return;
        }

        m_Drew = true;
        m_Gui.DrawFrame(s_Views);
    }

    private void Rest()
    {
        m_Gui?.Rest();
        m_Drew = false;
    }
}
