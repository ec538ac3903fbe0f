/*
 * Builds debug shapes out of single lines, which all end in DebugLines.Draw and so last for one
 * picture; a shape that should stay must be drawn again each frame. Round shapes get their points
 * from AroundCircle and pass them to DrawPath.
 */
namespace Zimbler.Foundation;

public static partial class QzUtils
{
    /// <summary>
    /// The second vector is an offset from the start, not an end point.
    /// </summary>
    public static void DrawLine(Vector3 start, Vector3 line, Colour colour) => DebugLines.Draw(start, start + line, colour);

    /// <summary>
    /// Lies in the XZ plane before the rotation. Size is the full length of each bar, not the reach
    /// from the centre.
    /// </summary>
    public static void DrawCross(Vector3 centre, float size, Colour colour, Quaternion? rotation = null)
    {
        DrawThrough(centre, (rotation ?? Quaternion.Identity).Rotate(Vector3.UnitX) * size, colour);
        DrawThrough(centre, (rotation ?? Quaternion.Identity).Rotate(Vector3.UnitZ) * size, colour);
    }

    public static void DrawFullCross(Vector3 centre, float size, Colour colour)
    {
        DrawCross(centre, size, colour);
        DrawThrough(centre, Vector3.UnitY * size, colour);
    }

    public static void DrawAxis(Transform transform, float size) =>
        DrawAxis(transform.Position, transform.Up, transform.Right, transform.Forward, size);

    public static void DrawAxis(Vector3 position, Vector3 up, Vector3 right, Vector3 forward, float size)
    {
        DrawLine(position, up * size, new Colour(0f, 1f, 0f));
        DrawLine(position, forward * size, new Colour(0f, 0f, 1f));
        DrawLine(position, right * size, new Colour(1f, 0f, 0f));
    }

    public static void DrawPath(IReadOnlyList<Transform> stops, Colour colour, bool close) =>
        DrawPath([.. stops.Select(stop => stop.Position)], colour, close);

    public static void DrawPath(IReadOnlyList<Vector3> points, Colour colour, bool close)
    {
        for (int i = 1; i < points.Count; i++)
        {
            DebugLines.Draw(points[i - 1], points[i], colour);
        }

        // A single point has nothing to join, and points[0] would fail on an empty list.
        if (close && points.Count > 1)
        {
            DebugLines.Draw(points[0], points[^1], colour);
        }
    }

    /// <summary>
    /// Detail is the number of points, so 4 draws a square whose first corner lies along the
    /// rotated X axis.
    /// </summary>
    public static void DrawCircle(Vector3 centre, float radius, int detail, Colour colour, Quaternion? rotation = null) => DrawPath(
        AroundCircle(detail, (sin, cos) => centre + (rotation ?? Quaternion.Identity).Rotate(new Vector3(cos, 0f, sin) * radius)),
        colour,
        close: true);

    /// <summary>Cyan on the way from the first point to the second, red on the way back.</summary>
    public static void DrawEllipse(Vector3 p1, Vector3 p2, float height, Vector3 up)
    {
        // Points this close give no usable direction for the look rotation.
        float length = Vector3.Distance(p1, p2);
        if (length < 1e-5f)
        {
            return;
        }

        Quaternion look = Rotations.Look(p2 - p1, up);
        // Forward runs from p1 to p2. At angle 0 the offset is 0, which is p1; at half a turn 1 -
        // cos is 2, so it is the whole length, which is p2. Height is the reach to one side, half
        // of the full extent. Of 50 points number 25 is the half turn, so the splits below must
        // change with the count.
        Vector3[] points = AroundCircle(50, (sin, cos) => p1 + look.Rotate(new Vector3(0f, sin * height, length / 2f * (1f - cos))));
        (Colour cyan, Colour red) = (new(0f, 1f, 1f), new(1f, 0f, 0f));
        DrawPath(points[..25], cyan, close: false);
        DrawPath(points[25..], red, close: false);
        DebugLines.Draw(p1, p2, Colour.Black);
        DrawCross(points[0], 0.2f, cyan);
        DrawCross(points[25], 0.2f, red);
    }

    public static void DrawBounds(Bounds bounds, Colour colour)
    {
        // The indices of two corners on one edge differ in a single bit.
        Vector3[] corners = bounds.ToPoints();
        for (int corner = 0; corner < corners.Length; corner++)
        {
            for (int bit = 1; bit < corners.Length; bit *= 2)
            {
                // Drawing only from the corner whose bit is clear gives each edge once: with eight
                // corners, corner 0 draws to 1, 2 and 4, and corner 7 draws none.
                if ((corner & bit) == 0)
                {
                    DebugLines.Draw(corners[corner], corners[corner | bit], colour);
                }
            }
        }
    }

    private static void DrawThrough(Vector3 centre, Vector3 line, Colour colour) => DrawLine(centre - line / 2f, line, colour);

    /// <summary>
    /// The last point stops one step short of a full turn, so a closed shape needs DrawPath to add
    /// the final line.
    /// </summary>
    private static Vector3[] AroundCircle(int count, Func<float, float, Vector3> pointAt) =>
        [.. Enumerable.Range(0, count).Select(i => MathF.SinCos(i * MathF.Tau / count)).Select(angle => pointAt(angle.Sin, angle.Cos))];
}
