/*
 * Keeps the corner, the fitted height and the shrunken state that windows share. Place sets the
 * corner from the window's wishes, and Draw then sizes and clamps the frame, draws either the
 * small bar or the full one with the body, and lets the user drag it. The height of a window
 * without one of its own is known only after its body is drawn, so it serves the next pass.
 */
namespace Zimbler.DevTools;

/// <summary>What all windows share: a place that is always on the screen, the title bar, and the bar that they shrink to.</summary>
public sealed class WindowFrame
{
    private const float Bar = 40f;
    private const float MinimumWidth = 200f;
    private const float Foot = 4f;

    private Vector2 m_Corner;
    private float m_FittedHeight;
    private bool m_CentresY;
    private bool m_Minimum;

    public void Place(ConsoleWindow window)
    {
        (float? x, float? y) = window.Opening(m_Corner);
        // A missing X centres the window and a missing Y keeps the old one for now. The cast comes
        // before the division, so 201 spare units give 100.
        m_Corner = new Vector2(x ?? (int)(VirtualScreen.Width - window.Size.X) / 2, y ?? m_Corner.Y);
        m_CentresY = y == null;
    }

    public void Draw(Gui gui, ConsoleWindow window)
    {
        Vector2 size = m_Minimum ? new Vector2(MinimumWidth, Bar) : window.Size;
        // A height of zero or less asks for the fitted one, at least two bars high. Capping the
        // size to the screen keeps the upper bound of the clamp below from going negative.
        size = Vector2.Min(size with { Y = size.Y > 0f ? size.Y : MathF.Max(m_FittedHeight, 2f * Bar) }, VirtualScreen.Size);
        m_Corner = Vector2.Clamp(m_Corner, Vector2.Zero, VirtualScreen.Size - size);
        using Gui.Scope frame = gui.Window("console", new Rect(m_Corner.X, m_Corner.Y, size.X, size.Y));
        if (m_Minimum)
        {
            TopBarMinimum(gui);
        }
        else
        {
            TopBar(gui, window);
            DrawBody(gui, window);
        }

        gui.Drag(ref m_Corner);
    }

    private void DrawBody(Gui gui, ConsoleWindow window)
    {
        // On a low screen the window scrolls as a whole.
        using Gui.Scope body = gui.Scroll(window.GetType().Name);
        window.Draw(gui);
        m_FittedHeight = window.Size.Y > 0f ? m_FittedHeight : Bar + gui.Bottom + Foot;
        // Vertical centring waits for the first drawn body, and happens once, so that it does not
        // undo later dragging.
        if (m_CentresY)
        {
            (m_Corner.Y, m_CentresY) = ((VirtualScreen.Height - m_FittedHeight) / 2f, false);
        }
    }

    private void TopBar(Gui gui, ConsoleWindow window)
    {
        // True only in the pass of the press. The body is still drawn in that pass, and the small
        // bar follows in the next.
        m_Minimum = gui.Button("^", Bar, Bar);
        gui.Beside();
        gui.Title(Arbiscope.m_ArbiscopeVersion, gui.Width - (window.Option != null ? 2f * Bar : Bar), Bar);
        if (window.Option is { } option && gui.Beside().Button(option, Bar, Bar))
        {
            gui.Later(window.PressOption);
        }

        if (gui.Beside().Button("X", height: Bar))
        {
            gui.Later(window.Exit);
        }
    }

    private void TopBarMinimum(Gui gui)
    {
        // Inverted against TopBar: the window stays small until the button is pressed.
        m_Minimum = !gui.Button("v", Bar, Bar);
        gui.Beside().Title(Arbiscope.m_ArbiscopeVersion, 0f, Bar);
    }
}
