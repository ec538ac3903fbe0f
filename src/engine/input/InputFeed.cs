namespace Engine;

/// <summary>
/// The door through which the window and tests play. What is fed takes effect, in order, at the start of the next frame.
/// Positions are pixels from the bottom left corner.
/// </summary>
public static class InputFeed
{
    private static readonly Queue<InputEvent> s_Events = new(64);

    static InputFeed() => World.OnReset(s_Events.Clear);

    public static void PointerDown(int id, Vector2 position) => s_Events.Enqueue(new(InputEvent.Kind.PointerDown, id, position));

    /// <summary>Also fed for a mouse that is not pressed.</summary>
    public static void PointerMoved(int id, Vector2 position) => s_Events.Enqueue(new(InputEvent.Kind.PointerMoved, id, position));

    public static void PointerUp(int id, Vector2 position) => s_Events.Enqueue(new(InputEvent.Kind.PointerUp, id, position));

    public static void KeyDown(Key key) => s_Events.Enqueue(new(InputEvent.Kind.KeyDown, Key: key));

    public static void KeyUp(Key key) => s_Events.Enqueue(new(InputEvent.Kind.KeyUp, Key: key));

    /// <summary>What a key wrote, in the player's own layout. Only a claimant's text field reads it.</summary>
    public static void Typed(char letter) => s_Events.Enqueue(new(InputEvent.Kind.Typed, Letter: letter));

    public static void Wheel(float notches) => s_Events.Enqueue(new(InputEvent.Kind.Wheel, Notches: notches));

    /// <summary>Releases every pointer and key, because a window without focus never hears the real release.</summary>
    public static void LoseFocus() => s_Events.Enqueue(new(InputEvent.Kind.FocusLost));

    internal static bool TryTake(out InputEvent next) => s_Events.TryDequeue(out next);
}
