namespace Engine;

/// <summary>Where a pointer is, in pixels from the bottom left corner, and the camera of the canvas that it pressed.</summary>
public readonly record struct PointerEvent(int PointerId, Vector2 Position, Camera? Camera = null);
