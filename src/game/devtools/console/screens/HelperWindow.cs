/*
 * Draws the chosen helper sections over the game and lets the user steer time, reset stopwatches
 * and take screenshots. The constructor picks the sections once from HelperState, Update refreshes
 * the stored texts, and Draw only shows them. What must outlive the window, such as stopwatch
 * marks, timers and custom texts, lives in HelperState. Time.Scale is global, and closing the
 * window does not reset it.
 */
namespace Zimbler.DevTools;

/// <summary>The small window that stays open over the running game, with the sections chosen on the Helper tab.</summary>
public sealed class HelperWindow : ConsoleWindow
{
    /// <summary>
    /// Also serves to recognise the step button in DrawTimeControls.
    /// </summary>
    private const string Step = ">I";

    private static readonly (string Label, float Scale)[] s_Speeds = [("<", 0.015f), (">", 1f), ("II", 0f), (Step, 1f), ("x2", 2f), ("x4", 4f), ("x8", 8f)];

    private readonly Action<Gui>[] m_Sections;
    private readonly string[] m_Stopwatches = ["", "", ""];
    private (string Heap, string Allocated) m_Memory = ("", "");
    /// <summary>
    /// Starts at the present total, so that the first figure leaves out what was allocated before
    /// the window opened.
    /// </summary>
    private long m_AllocatedBefore = GC.GetTotalAllocatedBytes();
    private bool m_Stepping;

    public HelperWindow(Arbiscope owner)
        : base(owner)
    {
        Action<Gui>[] all = [DrawFrameRate, DrawTimeControls, DrawGameTime, DrawMemory, DrawPosition, DrawTimers, DrawCustom, DrawScreenshot];
        // The position in the array is the bit, so its order must match s_Sections in MenuWindow.
        // Sections = 5 has bits 0 and 2 set and gives DrawFrameRate and DrawGameTime.
        m_Sections = [.. all.Where((_, bit) => ((int)State.Sections >> bit & 1) != 0)];
        State.FrameRate.Reset();
    }

    public override Vector2 Size => new(260f, 0f);

    private HelperState State => Owner.Helpers;

    public override (float? X, float? Y) Opening(Vector2 last) => (last.X, null);

    public override void Exit() => Owner.Open(new MenuWindow(Owner, MenuWindow.Tab.Helper));

    public override void Update()
    {
        // Ends a step: the button set the scale to 1, and this sets it back to 0 one Update later.
        if (m_Stepping)
        {
            // This frame already has its length.
            (Time.Scale, m_Stepping) = (0f, false);
        }

        // The texts are rebuilt only when CountFrame returns true; between those frames Draw
        // repeats the old ones.
        if (State.FrameRate.CountFrame())
        {
            for (int i = 0; i < m_Stopwatches.Length; i++)
            {
                m_Stopwatches[i] = $"{Time.RealSeconds - State.StopwatchMarks[i]:F2}";
            }

            // The label says bytes per second, so the figure counts on CountFrame returning true
            // once a second. Totals of 5,000,000 and then 5,120,000 give 120,000.
            long allocated = GC.GetTotalAllocatedBytes();
            m_Memory = ($"Managed heap: {GC.GetTotalMemory(false) / 1048576f:F1} MB", $"Allocated: {allocated - m_AllocatedBefore:N0} bytes/s");
            m_AllocatedBefore = allocated;
        }
    }

    public override void Draw(Gui gui)
    {
        foreach (Action<Gui> section in m_Sections)
        {
            // Delegates are equal when target and method are, so this finds the frame rate
            // section, which comes first whenever it is chosen and needs no line above it.
            if (section != DrawFrameRate)
            {
                gui.Line();
            }

            section(gui);
        }
    }

    private static void DrawPosition(Gui gui)
    {
        (int width, int height) = (VirtualScreen.Width, VirtualScreen.Height);
        (int x, int y) = ((int)gui.Mouse.X, (int)(height - gui.Mouse.Y));
        DrawValues(gui, "1", [x, y], "0000", 100f);
        // The same point measured from the middle of the screen: with a width of 700, x = 100
        // gives -250, shown as a red 0250.
        DrawValues(gui, "2", [x - width / 2, y - height / 2], "0000", 100f);
        gui.Label("3", 20f);
        gui.Beside().Label($"{InputManager.touchCount}");
        DrawValues(gui, "4", [Input.Acceleration.X, Input.Acceleration.Y, Input.Acceleration.Z], "0.00", 60f);
    }

    /// <summary>The colour tells the sign.</summary>
    private static void DrawValues(Gui gui, string row, ReadOnlySpan<float> values, string format, float width)
    {
        gui.Label(row, 20f);
        for (int axis = 0; axis < values.Length; axis++)
        {
            float value = values[axis];
            gui.Beside().Label($"{"XYZ"[axis]}", 16f);
            gui.Beside().Label(MathF.Abs(value).ToString(format), width, colour: value < 0f ? GuiColours.Red : value > 0f ? GuiColours.Green : Colour.White);
        }
    }

    private static void DrawNumbered(Gui gui, char letter, IEnumerable<string> texts, string none)
    {
        // The index is taken before empty texts drop out, so each line keeps the number of its
        // slot: "" and "ab" give only C1:ab.
        foreach (string line in texts.Index().Where(text => text.Item != "").Select(text => $"{letter}{text.Index}:{text.Item}").DefaultIfEmpty(none))
        {
            gui.Label(line);
        }
    }

    private void DrawFrameRate(Gui gui)
    {
        var texts = State.FrameRate.Texts;
        float quarter = gui.Width / 4f;
        // The single | makes all four labels get drawn; with || a press on one would skip those
        // after it.
        if (gui.PressableLabel(texts.Current, quarter, 28f, Colour.White)
            | gui.Beside().PressableLabel(texts.Min, quarter, 28f, GuiColours.Red)
            | gui.Beside().PressableLabel(texts.Average, quarter, 28f, GuiColours.Yellow)
            | gui.Beside().PressableLabel(texts.Max, 0f, 28f, GuiColours.Green))
        {
            State.FrameRate.Reset();
        }
    }

    private void DrawTimeControls(Gui gui)
    {
        float scale = Time.Scale;
        gui.Label($"{(int)(scale * 100f)}", 32f, 32f);
        foreach ((string label, float speed) in s_Speeds)
        {
            // Any button but the step one also clears m_Stepping, so a pending step cannot stop
            // the newly chosen speed.
            if (gui.Beside().Button(label, 30f))
            {
                (Time.Scale, m_Stepping) = (speed, label == Step);
            }
        }

        if (gui.Slider("Time Scale", ref scale, 0f, 2f))
        {
            Time.Scale = scale;
        }
    }

    private void DrawGameTime(Gui gui)
    {
        for (int i = 0; i < m_Stopwatches.Length; i++)
        {
            if ((i > 0 ? gui.Beside() : gui).Button(m_Stopwatches[i], gui.Width / (m_Stopwatches.Length - i)))
            {
                State.StopwatchMarks[i] = Time.RealSeconds;
            }
        }
    }

    private void DrawMemory(Gui gui)
    {
        gui.Label(m_Memory.Heap);
        gui.Label(m_Memory.Allocated);
    }

    private void DrawTimers(Gui gui) => DrawNumbered(gui, 'T', State.Timers.Select(timer => timer.Text), "~ NO CODE TIMERS ~");

    private void DrawCustom(Gui gui) => DrawNumbered(gui, 'C', State.Texts, "~ NO CUSTOM TEXT ~");

    private void DrawScreenshot(Gui gui)
    {
        for (int i = 0; i < 3; i++)
        {
            int scale = 1 << i;
            if ((i > 0 ? gui.Beside() : gui).Button($"Take x{scale}", gui.Width / (3 - i)))
            {
                // Swap does not close this window, and passing it along lets the screenshot screen
                // bring it back with its state. Each button captures its own scale: 1, 2 or 4.
                gui.Later(() => Owner.Swap(new ScreenshotScreen(Owner, this, scale)));
            }
        }
    }
}
