namespace Zimbler.DevTools;

/// <summary>Something that draws over the game, from <see cref="DebugGui.Add"/> until <see cref="DebugGui.Remove"/>.</summary>
public interface IDebugView
{
    bool IsShown { get; }

    void Draw(Gui gui);
}
