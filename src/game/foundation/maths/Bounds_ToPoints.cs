namespace Zimbler.Foundation;

/// <summary>The corners of a box, and scaling it.</summary>
public static class Bounds_ToPoints
{
    /// <summary>From the lowest corner to the highest: x changes fastest, then y, then z.</summary>
    public static Vector3[] ToPoints(this Bounds box) =>
    [
        .. Enumerable.Range(0, 8).Select(corner => new Vector3(
            (corner & 1) == 0 ? box.Min.X : box.Max.X,
            (corner & 2) == 0 ? box.Min.Y : box.Max.Y,
            (corner & 4) == 0 ? box.Min.Z : box.Max.Z)),
    ];

    public static Bounds Scale(this Bounds box, Vector3 scale, Vector3 pivot) =>
        new((box.Centre - pivot) * scale + pivot, box.Extents * scale);
}
