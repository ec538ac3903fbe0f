namespace Zimbler.DevTools;

/// <summary>A screen that the <see cref="WindowFrame"/> draws, below its title bar.</summary>
public abstract class ConsoleWindow(Arbiscope owner) : ConsoleScreen(owner)
{
    private bool m_ToTop = true;

    /// <summary>In console units, asked every frame. With a height of 0 it is as high as what it draws.</summary>
    public abstract Vector2 Size { get; }

    /// <summary>The label of a third button in the title bar.</summary>
    public virtual string? Option => null;

    /// <summary>Where it opens, given the last window's corner. None is the middle of the screen.</summary>
    public virtual (float? X, float? Y) Opening(Vector2 last) => (last.X, last.Y);

    public abstract void Draw(Gui gui);

    public virtual void PressOption()
    {
    }

    public virtual void Exit() => Owner.Open(new MenuWindow(Owner));

    protected void ScrollToTop() => m_ToTop = true;

    /// <summary>The list that fills the rest of the window.</summary>
    protected Gui.Scope List(Gui gui)
    {
        Gui.Scope list = gui.Scroll("list", m_ToTop);
        m_ToTop = false;
        gui.Gap(3f);
        return list;
    }

    protected void Tabs(Gui gui, ReadOnlySpan<string> labels, ref int chosen, float height = 30f) => m_ToTop |= gui.Toolbar(labels, ref chosen, height);
}
