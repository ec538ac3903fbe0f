namespace Engine;

/// <summary>One thing the player did, waiting for the next frame.</summary>
internal readonly record struct InputEvent(
    InputEvent.Kind What, int PointerId = 0, Vector2 Position = default, Key Key = Key.None, float Notches = 0f)
{
    public enum Kind
    {
        PointerDown,
        PointerMoved,
        PointerUp,
        KeyDown,
        KeyUp,
        Wheel,
        FocusLost,
    }
}
