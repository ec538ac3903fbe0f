namespace Engine;

/// <summary>One thing that a canvas shows in this frame.</summary>
/// <param name="Source">A <see cref="Graphic"/>, or a <see cref="Drawable"/> such as the renderer of a 3D model.</param>
/// <param name="Area">The element's rectangle around its pivot, in canvas units.</param>
/// <param name="ToScreen">From the element's own space to pixels.</param>
/// <param name="Alpha">The product of all groups above it.</param>
/// <param name="Clip">The pixels that the <see cref="ClipArea"/>s above it leave; none when there is no such area.</param>
public readonly record struct CanvasItem(Component Source, Rect Area, Matrix3x2 ToScreen, float Alpha, Rect? Clip = null)
{
    /// <summary>The upright box around it in pixels, clipped or not.</summary>
    public Rect Pixels => Area.Transformed(ToScreen);

    public bool Covers(Vector2 pixel) => Clip?.Contains(pixel) != false
        && Matrix3x2.Invert(ToScreen, out Matrix3x2 toLocal) && Area.Contains(Vector2.Transform(pixel, toLocal));
}
