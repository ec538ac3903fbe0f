namespace Zimbler.Presentation;

/// <summary>Marks a place where the music could change. Its trigger changes nothing.</summary>
public sealed class TriggerMusicTransition : Component
{
    [Callable]
    public void DoTrigger(string name)
    {
    }
}
