namespace Engine;

/// <summary>One thing the player did, waiting for the next frame.</summary>
internal readonly record struct InputEvent(
    InputEvent.Kind What, int PointerId = 0, Vector2 Position = default, Key Key = Key.None, float Notches = 0f, char Letter = default)
{
    public enum Kind
    {
        PointerDown,
        PointerMoved,
        PointerUp,
        KeyDown,
        KeyUp,
        Typed,
        Wheel,
        FocusLost,
    }
}
