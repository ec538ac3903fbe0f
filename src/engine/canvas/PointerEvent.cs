namespace Engine;

/// <summary>Where a pointer is, in pixels from the bottom left corner, and the camera of the canvas that it pressed.</summary>
public readonly record struct PointerEvent(int PointerId, Vector2 Position, Camera? Camera = null)
{
    /// <summary>The second half of a double click whose first half went to a control, which may have gone since.</summary>
    public bool RepeatsPressOnControl { get; init; }
}
