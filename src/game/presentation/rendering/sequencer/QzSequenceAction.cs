namespace Zimbler.Presentation;

/// <summary>What a sequence's event does. Without its receiver an action does nothing.</summary>
public abstract class QzSequenceAction
{
    /// <summary>What it acts on. One of the wrong kind is stored as none.</summary>
    public virtual EngineObject? Receiver
    {
        get => null;
        set
        {
        }
    }

    public abstract void DoEvent();
}
