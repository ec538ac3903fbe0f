namespace Engine;

public enum PointerPhase
{
    Began,

    /// <summary>Also a mouse that is not pressed.</summary>
    Moved,
    Ended,
}
