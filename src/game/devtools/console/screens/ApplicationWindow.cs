/*
 * Lists, under three tabs, the lines that Arbiscope.ApplicationData has added to the chosen page.
 */
namespace Zimbler.DevTools;

/// <summary>The lines that the game has registered about its build.</summary>
public sealed class ApplicationWindow(Arbiscope owner) : ConsoleWindow(owner)
{
    private int m_Page;

    public override Vector2 Size => VirtualScreen.Size * 0.5f;

    public override void Draw(Gui gui)
    {
        // The three labels keep m_Page within 0 to 2, so ApplicationPages must have three pages.
        Tabs(gui, ["Page 0", "Page 1", "Page 2"], ref m_Page);
        using Gui.Scope list = List(gui);
        foreach (string line in Owner.Registered.ApplicationPages[m_Page].DefaultIfEmpty("NO DATA!"))
        {
            gui.Paragraph(line);
        }
    }
}
