/*
 * Halts the game's time in the constructor if asked to and gives it back in Close, which
 * Arbiscope.Open calls whatever screen comes next.
 */
namespace Zimbler.DevTools;

/// <summary>Shows an error as it happens. If asked to, it holds the game's time until it is closed.</summary>
public sealed class ExceptionWindow : ConsoleWindow
{
    private readonly ConsoleLog m_ExceptionLog;
    /// <summary>
    /// Null if this window did not halt the game; Close then leaves the scale as it is.
    /// </summary>
    private readonly float? m_ScaleBeforeHalt;

    public ExceptionWindow(Arbiscope owner, ConsoleLog entry, bool halts)
        : base(owner)
    {
        m_ExceptionLog = entry;
        if (halts)
        {
            (m_ScaleBeforeHalt, Time.Scale) = (Time.Scale, 0f);
        }
    }

    public override Vector2 Size => new(VirtualScreen.Width, 150f);

    public override (float? X, float? Y) Opening(Vector2 last) => (0f, 0f);

    /// <summary>
    /// Not Owner.Close, which would also start the watch for the opening gesture.
    /// </summary>
    public override void Exit() => Owner.Open(null);

    public override void Close() => Time.Scale = m_ScaleBeforeHalt ?? Time.Scale;

    public override void Draw(Gui gui)
    {
        using Gui.Scope list = List(gui);
        gui.Label($"{m_ExceptionLog.Prefix(Owner.Logs.Passage)}: {m_ExceptionLog.Type}", colour: GuiColours.Red);
        gui.Paragraph(m_ExceptionLog.Text);
        gui.Line();
        gui.Paragraph(m_ExceptionLog.Stack);
    }
}
