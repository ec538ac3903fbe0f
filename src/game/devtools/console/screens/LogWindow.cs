/*
 * Shows the log entries that pass the filters, with buttons to pause, clear, mark and export them.
 * All settings and entries live in the console's LogBook, so they outlast the window, which itself
 * keeps only its tab and size. A change on the Filter tab goes straight into the LogBook and
 * decides what Logs.Filtered yields at the next draw of the entries.
 */
namespace Zimbler.DevTools;

/// <summary>The log and its filters.</summary>
public sealed class LogWindow(Arbiscope owner) : ConsoleWindow(owner)
{
    private const float Row = 30f;
    private const float StackWidth = 80f;

    private static readonly string[] s_Passages = Enum.GetNames<eLogPassage>();
    /// <summary>
    /// Stops short of Marker, so markers get no switch. A label's position is its bit in
    /// TypeFilter.
    /// </summary>
    private static readonly string[] s_Types = Enum.GetNames<LogType>()[..(int)LogType.Marker];

    private int m_ToolbarIndex;
    private bool m_Compact;

    public override Vector2 Size => VirtualScreen.Size * (m_Compact ? new Vector2(0.8f, 0.5f) : Vector2.One);

    public override string Option => m_Compact ? "<" : ">";

    private LogBook Logs => Owner.Logs;

    public override (float? X, float? Y) Opening(Vector2 last) => (0f, 0f);

    public override void PressOption()
    {
        (m_Compact, m_ToolbarIndex) = (!m_Compact, 0);
        ScrollToTop();
    }

    public override void Draw(Gui gui)
    {
        Tabs(gui, ["Console", "Filter", "Search"], ref m_ToolbarIndex);
        if (m_ToolbarIndex == 0)
        {
            DrawButtons(gui);
            DrawEntries(gui);
        }
        else if (m_ToolbarIndex == 1)
        {
            DrawFilters(gui);
        }
    }

    /// <summary>
    /// Returns the new mask, and each button works on the result of the one before. All is -1,
    /// which sets every bit, also those without a switch. Inverting 5 (00101) gives -6, whose
    /// lowest five bits are 11010.
    /// </summary>
    private static int DrawFilter(Gui gui, string heading, string[] labels, int bits)
    {
        gui.Line();
        float quarter = gui.Width / 4f;
        gui.Label(heading, quarter, Row);
        bits = gui.Beside().Button("All", quarter, Row) ? -1 : bits;
        bits = gui.Beside().Button("Invert", quarter, Row) ? ~bits : bits;
        bits = gui.Beside().Button("None", height: Row) ? 0 : bits;
        return BitSwitches.Draw(gui, labels, bits);
    }

    private void DrawButtons(Gui gui)
    {
        float fifth = gui.Width / 5f;
        // Button answers true on a press, and the exclusive or then flips the state.
        Logs.Paused ^= gui.Button(Logs.Paused ? "UnPause" : "Pause", fifth, Row);
        if (gui.Beside().Button("Clear", fifth, Row))
        {
            Logs.Clear();
        }

        if (gui.Beside().Button("Marker", fifth, Row))
        {
            Logs.AddMarker();
        }

        // A whole log does not fit into a mail address, so it goes to the clipboard.
        if (gui.Beside().Button("E-Mail", fifth, Row))
        {
            Application.Clipboard = Logs.Export(Logs.Entries, Owner.SecondsInScene);
        }

        if (gui.Beside().Button("E-Mail Filter", height: Row))
        {
            Application.Clipboard = Logs.Export(Logs.Filtered, Owner.SecondsInScene);
        }
    }

    private void DrawEntries(Gui gui)
    {
        using Gui.Scope list = List(gui);
        foreach (ConsoleLog entry in Logs.Filtered)
        {
            // Skips goes by the height measured when the entry was last drawn, which spares
            // drawing the text of a long log.
            if (!gui.Skips(entry.Height))
            {
                float top = gui.Bottom;
                Display(gui, entry);
                // Measured after Display, so a stack that was just folded out already counts.
                entry.Height = gui.Bottom - top;
            }
        }
    }

    private void Display(Gui gui, ConsoleLog entry)
    {
        bool hasStack = entry.Stack.Length > 0;
        // Ties the controls to the entry rather than to its row, which shifts as the log changes.
        gui.Identify(entry.GetHashCode());
        gui.Paragraph(entry.Line(Logs.Passage), entry.Colour, hasStack ? gui.Width - StackWidth : 0f);
        // Without a stack the button is not even drawn, and Foldout keeps its value.
        entry.Foldout ^= hasStack && gui.Beside().Button("Stack", height: Gui.LineHeight, chosen: entry.Foldout);
        if (entry.Foldout)
        {
            gui.Paragraph(entry.Stack, entry.Colour);
        }
    }

    private void DrawFilters(Gui gui)
    {
        int passage = (int)Logs.Passage;
        gui.Label($"Logs: {Logs.Entries.Count}/{Logs.Capacity} ", gui.Width / 4f, Row);
        gui.Beside().Toolbar(s_Passages, ref passage, Row);
        // The toolbar works with positions, so the values of eLogPassage must run from 0 without
        // gaps.
        Logs.Passage = (eLogPassage)passage;
        gui.Line();

        using Gui.Scope list = List(gui);
        Logs.TypeFilter = DrawFilter(gui, "Types:", s_Types, Logs.TypeFilter);
        gui.Gap(10f);
        // Default takes bit 0, so Logs.Pages[n] has bit n + 1: the second page, Pages[1], is
        // switched by the value 4.
        Logs.PageFilter = DrawFilter(gui, "Pages:", ["Default", .. Logs.Pages], Logs.PageFilter);
    }
}
