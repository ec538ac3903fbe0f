/*
 * Draws four tabs: openers for the other windows with a few global settings, the choice of helper
 * sections, the quality levels, and what the game has registered. Draw picks the method for the
 * current tab. Actions that replace the window or change the scale of the UI go through gui.Later,
 * so that the pass under way ends with the layout it began with. Leaving the menu closes the
 * console, whereas most windows come back to it.
 */
namespace Zimbler.DevTools;

/// <summary>The main menu, from which all other windows open.</summary>
public sealed class MenuWindow(Arbiscope owner, MenuWindow.Tab tab = MenuWindow.Tab.Main) : ConsoleWindow(owner)
{
    private const float Width = 400f;
    private const float UserHeight = 332f;
    private const float Tall = 40f;
    private const float LabelWidth = 90f;

    private static readonly string[] s_Tabs = Enum.GetNames<Tab>();
    /// <summary>
    /// A higher label goes with a smaller width: fewer units across the screen make each one
    /// larger.
    /// </summary>
    private static readonly (string Label, int Width)[] s_Scales = [("-2", 900), ("-1", 800), ("0", 700), ("+1", 600), ("+2", 500)];

    /// <summary>
    /// BitSwitches takes the position as the bit, so the order must match the sections in
    /// HelperWindow's constructor.
    /// </summary>
    private static readonly string[] s_Sections =
        ["Frame Rate", "Time Controls", "Game Time", "Memory", "Mouse Position", "Code Timers", "Custom Text", "Screenshot"];

    private int m_ToolbarIndex = (int)tab;
    private int m_SubToolbarIndex;

    /// <summary>
    /// The names are the tab labels and the values the toolbar positions, so reordering members
    /// moves tabs.
    /// </summary>
    public enum Tab
    {
        Main,
        Helper,
        Quality,
        User,
    }

    /// <summary>
    /// The User tab holds a scrolling list and needs a fixed height; 0 lets the other tabs fit
    /// their content.
    /// </summary>
    public override Vector2 Size => new(Width, (Tab)m_ToolbarIndex == Tab.User ? UserHeight : 0f);

    /// <summary>
    /// LogWindow and ExceptionWindow open at X = 0, so after them the menu goes to the middle
    /// instead of sticking to that corner.
    /// </summary>
    public override (float? X, float? Y) Opening(Vector2 last) => last.X != 0f ? (last.X, last.Y) : (null, null);

    public override void Exit() => Owner.Close();

    public override void Draw(Gui gui)
    {
        // Read before Tabs can change the index, so a click shows the new tab only from the next
        // draw.
        var shown = (Tab)m_ToolbarIndex;
        Tabs(gui, s_Tabs, ref m_ToolbarIndex, 32f);
        gui.Line();
        // Gives each tab its own number, 1 to 4, so that controls in the same place on two tabs
        // are kept apart.
        gui.Identify((int)shown + 1);
        Action<Gui> draw = shown switch { Tab.Main => DrawMain, Tab.Helper => DrawHelper, Tab.Quality => DrawQuality, _ => DrawUser };
        draw(gui);
    }

    private static void DrawQuality(Gui gui)
    {
        for (int level = 0; level < Quality.Names.Count; level++)
        {
            if (gui.Button(Quality.Names[level], chosen: level == Quality.Level))
            {
                Quality.Level = level;
            }
        }
    }

    private void Opener(Gui gui, string label, float width, Func<Arbiscope, ConsoleWindow> make)
    {
        if (gui.Button(label, width, Tall))
        {
            // The window is made only when this runs, so its constructor sees the state of that
            // moment.
            gui.Later(() => Owner.Open(make(Owner)));
        }
    }

    private void DrawMain(Gui gui)
    {
        float half = gui.Width / 2f;
        Opener(gui, "Console", half, console => new LogWindow(console));
        Opener(gui.Beside(), "Application", 0f, console => new ApplicationWindow(console));
        Opener(gui, "Hierarchy", half, console => new HierarchyWindow(console));
        Opener(gui.Beside(), "System", 0f, console => new SystemWindow(console));
        Opener(gui, "Objects", half, console => new ObjectsWindow(console));
        gui.Line();
        Opener(gui, "Profiler", half, console => new ProfilerWindow(console));
        ProfilerWindow.RecordSwitch(gui.Beside(), Owner.Profile, Tall);
        gui.Line();

        gui.Gap(4f);
        gui.Label("UI Scale", LabelWidth, 32f);
        for (int i = 0; i < s_Scales.Length; i++)
        {
            (string label, int width) = s_Scales[i];
            // No button is marked if the width is none of the five.
            if (gui.Beside().Button(label, gui.Width / (s_Scales.Length - i), chosen: width == VirtualScreen.ScaleWidth))
            {
                gui.Later(() => VirtualScreen.ScaleWidth = width);
            }
        }

        gui.Line();
        gui.Gap(4f);
        float rate = Application.TargetFrameRate;
        gui.Label($"FPS {rate}", LabelWidth, 24f);
        if (gui.Beside().Slider("FPS", ref rate, 10f, 60f))
        {
            // The cast cuts off the fraction: 59.9 becomes 59.
            Application.TargetFrameRate = (int)rate;
        }
    }

    private void DrawHelper(Gui gui)
    {
        // Needs at least one section, or the helper window would open empty.
        if (gui.Button("Helpers", enabled: Owner.Helpers.Sections != HelperSections.None))
        {
            gui.Later(() => Owner.Open(new HelperWindow(Owner)));
        }

        Owner.Helpers.Sections = (HelperSections)BitSwitches.Draw(gui, s_Sections, (int)Owner.Helpers.Sections);
    }

    private void DrawUser(Gui gui)
    {
        Tabs(gui, ["Function", "Toggle", "Variable"], ref m_SubToolbarIndex);
        gui.Gap(2f);
        using Gui.Scope list = List(gui);
        // The position picks the page: 0 functions, 1 toggles, 2 variables.
        UserPages.Draw(gui, Owner.Registered, m_SubToolbarIndex);
    }
}
