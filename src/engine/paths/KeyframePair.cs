namespace Engine;

/// <summary>Binds a keyframe list to the component that it acts on, and remembers how far that one's mover has come.</summary>
public sealed class KeyframePair
{
    public KeyframeList? List;
    public Component? Target;

    /// <summary>How many keyframes lay behind the mover at the last update.</summary>
    public int lastIndex;
}
