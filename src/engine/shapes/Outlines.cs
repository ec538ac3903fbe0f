namespace Engine;

/// <summary>Work on lines of points: rounding their corners and filling them with triangles.</summary>
internal static class Outlines
{
    /// <summary>
    /// Replaces each corner by an arc that starts <paramref name="reach"/> before it, at most half way along the side.
    /// The fourth number of a point is carried along and takes no part in distances.
    /// </summary>
    public static List<Vector4> Round(IReadOnlyList<Vector4> points, float reach, int steps, bool closed)
    {
        var rounded = new List<Vector4>();
        for (int i = 0; i < points.Count; i++)
        {
            var corner = points[i];
            if (reach <= 0f || steps < 1 || (!closed && (i == 0 || i == points.Count - 1)))
            {
                rounded.Add(corner);
                continue;
            }

            var from = Towards(corner, points[(i + points.Count - 1) % points.Count], reach);
            var to = Towards(corner, points[(i + 1) % points.Count], reach);
            for (int step = 0; step <= steps; step++)
            {
                float t = (float)step / steps;
                var point = Vector4.Lerp(Vector4.Lerp(from, corner, t), Vector4.Lerp(corner, to, t), t);
                if (rounded.Count == 0 || !Same(point, rounded[^1]))
                {
                    rounded.Add(point);
                }
            }
        }

        if (closed && rounded.Count > 1 && Same(rounded[0], rounded[^1]))
        {
            rounded.RemoveAt(rounded.Count - 1);
        }

        return rounded;
    }

    /// <summary>Positive when the points run anticlockwise with x to the right and y up.</summary>
    public static float Area(IReadOnlyList<Vector2> points) =>
        points.Select((point, i) => Cross(point, points[(i + 1) % points.Count])).Sum() / 2f;

    /// <summary>Cuts an anticlockwise outline, dents included, into triangles by clipping one ear after another.</summary>
    public static IEnumerable<int[]> Fill(IReadOnlyList<Vector2> points)
    {
        List<int> left = [.. Enumerable.Range(0, points.Count)];
        while (left.Count >= 3)
        {
            // An outline that crosses itself may have no ear: any corner will do then.
            int ear = Enumerable.Range(0, left.Count).FirstOrDefault(i => IsEar(Triangle(i)));
            yield return Triangle(ear);
            left.RemoveAt(ear);
        }

        int[] Triangle(int i) => [left[(i + left.Count - 1) % left.Count], left[i], left[(i + 1) % left.Count]];

        bool IsEar(int[] triangle)
        {
            var (a, b, c) = (points[triangle[0]], points[triangle[1]], points[triangle[2]]);
            return Cross(b - a, c - a) > 0f && !left.Except(triangle).Select(i => points[i])
                .Any(p => Cross(b - a, p - a) >= 0f && Cross(c - b, p - b) >= 0f && Cross(a - c, p - c) >= 0f);
        }
    }

    private static float Cross(Vector2 a, Vector2 b) => a.X * b.Y - a.Y * b.X;

    private static bool Same(Vector4 a, Vector4 b) => Vector4.Distance(a, b) < 1e-4f;

    private static Vector4 Towards(Vector4 corner, Vector4 neighbour, float reach) =>
        Vector4.Lerp(corner, neighbour, MathF.Min(0.5f, reach / (neighbour - corner).AsVector3().Length()));
}
