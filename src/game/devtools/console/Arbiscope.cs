/*
 * Holds the console's settings and shared data, and takes at most one ConsoleScreen at a time
 * through the frame. OnCreate makes the first console the Instance that the static calls go
 * through, and subscribes it to Logger.Logged. OnFrame opens the menu when the opening gesture
 * fires and then updates the current screen, while Draw paints it if it is a window. Screens
 * follow each other through Open, which closes the old one, or through Swap, which does not.
 */
namespace Zimbler.DevTools;

/// <summary>The developer console: its state, and the one screen that it shows at a time.</summary>
public sealed partial class Arbiscope : Component, IDebugView
{
    public const string m_ArbiscopeVersion = "Arbiscope v1.27";

    [Authored] private eBehaviors m_State = eBehaviors.On;
    [Authored] private int m_MaxLogs = 500;
    /// <summary>
    /// When true, the static log calls go to the engine's log instead of straight into m_Arrived.
    /// </summary>
    [Authored] private bool m_ForceToConsole;
    [Authored] private eLogPassage m_LogPassage = eLogPassage.Time;
    [Authored] private int m_Filter = LogBook.DefaultPage;

    private readonly WindowFrame m_Frame = new();
    private bool m_Watching;
    private Scene? m_NewestScene;
    private float m_SceneLoadedAt;

    public enum eBehaviors
    {
        /// <summary>It keeps the log, but only code opens it.</summary>
        Passive,
        On,
        Off,
    }

    public static Arbiscope? Instance { get; private set; }

    /// <summary>None while it is closed.</summary>
    public ConsoleScreen? Current { get; private set; }

    public bool IsShown => Current is ConsoleWindow;

    public LogBook Logs { get; private set; } = null!;

    public Registrations Registered { get; } = new();

    public HelperState Helpers { get; } = new();

    public FrameProfile Profile { get; } = new();

    public float SecondsInScene => Time.Now - m_SceneLoadedAt;

    /// <summary>Shows this in place of whatever was shown.</summary>
    public void Open(ConsoleScreen? screen)
    {
        // The old screen closes before the new one is placed, but the new one's constructor has
        // already run by then.
        Current?.Close();
        Current = screen;
        if (screen is ConsoleWindow window)
        {
            m_Frame.Place(window);
        }
    }

    public void Close()
    {
        Open(null);
        // State(On) relies on this: it lets the gesture open a console that began as passive.
        m_Watching = true;
    }

    /// <summary>
    /// Valid only while IsShown is true, since the cast needs a ConsoleWindow.
    /// </summary>
    public void Draw(Gui gui) => m_Frame.Draw(gui, (ConsoleWindow)Current!);

    /// <summary>Changes the screen without opening or closing one, so that the old one can come back as it was.</summary>
    internal void Swap(ConsoleScreen screen) => Current = screen;

    protected override void OnCreate()
    {
        Logs = new LogBook(m_MaxLogs) { Passage = m_LogPassage, PageFilter = m_Filter };
        m_Watching = m_State == eBehaviors.On;
        if (Instance == null)
        {
            Instance = this;
            Logger.Logged += OnLogged;
        }
    }

    protected override void OnEnable()
    {
        DebugGui.Add(this);
        World.BeforeDrawing += Profile.SampleRender;
    }

    protected override void OnDisable()
    {
        DebugGui.Remove(this);
        World.BeforeDrawing -= Profile.SampleRender;
    }

    protected override void OnDestroy()
    {
        Logger.Logged -= OnLogged;
        // A second console did not become Instance, so its end must leave the first one in place.
        Instance = ReferenceEquals(Instance, this) ? null : Instance;
    }

    protected override void OnFrame()
    {
        if (Scenes.Loaded is [.., var newest] && newest != m_NewestScene)
        {
            (m_NewestScene, m_SceneLoadedAt) = (newest, Time.Now);
        }

        if (m_Watching && Current is null or ExceptionWindow && OpeningWatch.Fires())
        {
            Open(new MenuWindow(this));
        }

        Current?.Update();
        Profile.Record();
    }

    protected override void OnLateFrame() => Profile.Stamp();
}
