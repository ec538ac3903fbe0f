namespace Zimbler.DevTools;

/// <summary>What the console is busy with. Most of these are windows.</summary>
public abstract class ConsoleScreen(Arbiscope owner)
{
    protected Arbiscope Owner => owner;

    /// <summary>Every frame, also while minimised.</summary>
    public virtual void Update()
    {
    }

    /// <summary>Another screen takes its place.</summary>
    public virtual void Close()
    {
    }
}
