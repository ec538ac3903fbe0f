namespace Zimbler.Foundation;

/// <summary>A callback that runs once and is then forgotten.</summary>
public static class OneShot
{
    /// <summary>The slot is emptied first, so the callback may set it anew.</summary>
    public static void Run(ref Action? slot)
    {
        (Action? callback, slot) = (slot, null);
        callback?.Invoke();
    }
}
