namespace Engine;

/// <summary>One thing that a canvas shows in this frame.</summary>
/// <param name="Source">A <see cref="Graphic"/>, or a <see cref="Drawable"/> such as the renderer of a 3D model.</param>
/// <param name="Area">The element's rectangle around its pivot, in canvas units.</param>
/// <param name="ToScreen">From the element's own space to pixels.</param>
/// <param name="Alpha">The product of all groups above it.</param>
public readonly record struct CanvasItem(Component Source, Rect Area, Matrix3x2 ToScreen, float Alpha)
{
    public bool Covers(Vector2 pixel) =>
        Matrix3x2.Invert(ToScreen, out Matrix3x2 toLocal) && Area.Contains(Vector2.Transform(pixel, toLocal));
}
