/*
 * Draws the startup memory above a fresh reading, then a text field and two buttons that lead to
 * Allocate and CloseAndAllocate. The component is registered with DebugGui only while enabled, and
 * m_ShowDebugWindow decides whether it shows.
 */
namespace Zimbler.Loading;

// The debug window. It grows to fit what it shows.
public sealed partial class PreAllocateComponent : IDebugView
{
    private Rect m_DebugWindow = new(20, 20, 300, 100);

    bool IDebugView.IsShown => m_ShowDebugWindow;

    void IDebugView.Draw(Gui gui)
    {
        // The lower bound is applied last, so a window too big for the screen starts at 0: 300
        // wide on a screen of 200 gives -100, then 0.
        Vector2 corner = Vector2.Max(Vector2.Zero, Vector2.Min(m_DebugWindow.Min, VirtualScreen.Size - m_DebugWindow.Size));
        using Gui.Scope window = gui.Window("preallocate", m_DebugWindow with { X = corner.X, Y = corner.Y });
        gui.Title("PreAllocate", 0f, 32f);
        DrawBox(gui, "Startup", StartupMemory);
        DrawBox(gui, "Current", MemorySnapshot.Take());
        gui.Gap(4f);
        gui.Label("Allocate MB:", 100f);
        TextEntryAllocate = gui.Beside().TextField("Megabytes", TextEntryAllocate, gui.Width - 4f);
        gui.Gap(4f);
        if (gui.Button("Allocate", gui.Width / 2f))
        {
            gui.Later(Allocate);
        }

        if (gui.Beside().Button("Close & Allocate"))
        {
            gui.Later(CloseAndAllocate);
        }

        gui.Drag(ref corner);
        // The height reached in this draw becomes the window's height in the next, which also
        // pulls a corner dragged off the screen back in.
        m_DebugWindow = new Rect(corner.X, corner.Y, m_DebugWindow.Width, gui.Bottom);
    }

    protected override void OnEnable() => DebugGui.Add(this);

    protected override void OnDisable() => DebugGui.Remove(this);

    private static void DrawBox(Gui gui, string heading, MemorySnapshot memory)
    {
        gui.Label(heading, colour: GuiColours.Yellow);
        Array.ForEach(memory.Lines, line => gui.Label(line));
        gui.Line();
    }
}
