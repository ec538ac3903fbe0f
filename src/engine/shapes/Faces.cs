/*
 * Builds and transforms faces as arrays of corners, keeping no state between calls. Skin turns a
 * grid of points into quads and passes each through Add, which drops collapsed corners. SetNormals
 * writes into the corners it is given and works from their positions, so these must be final by
 * then. Copies leaves its input alone and returns new arrays with position, normal and sway
 * carried through each placement.
 */
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>Making, copying and shading lists of faces.</summary>
internal static class Faces
{
    /// <summary>
    /// A power of two, so scaling by it costs no precision and welded positions can serve as
    /// dictionary keys.
    /// </summary>
    private const float WeldDistance = 1f / 8192f;

    /// <summary>Skins rows of points that each close into a ring. With rows going up, columns run from +z towards +x.</summary>
    public static List<Corner[]> Skin(int rows, int columns, Func<int, int, Vector3> point, Func<int, int, Colour?>? colour = null)
    {
        var points = new Vector3[rows, columns];
        for (int i = 0; i < rows * columns; i++)
        {
            points[i / columns, i % columns] = Welded(point(i / columns, i % columns));
        }

        var faces = new List<Corner[]>();
        for (int row = 0; row < rows - 1; row++)
        {
            for (int column = 0; column < columns; column++)
            {
                // The last column joins up with column 0, so 3 rows of 8 points make 2 * 8 quads.
                int next = (column + 1) % columns;
                var (lower, upper) = (colour?.Invoke(row, column), colour?.Invoke(row + 1, column));
                Add(faces, [
                    new(points[row, column], Colour: lower), new(points[row, next], Colour: lower),
                    new(points[row + 1, next], Colour: upper), new(points[row + 1, column], Colour: upper)]);
            }
        }

        return faces;
    }

    /// <summary>Adds a face without its repeated points, as they occur at poles; nothing if no area is left.</summary>
    public static void Add(List<Corner[]> faces, Corner[] face)
    {
        // A corner counts unless the next one lies on it. A quad whose upper edge shrinks to a
        // pole keeps 3 and becomes a triangle; with both edges shrunk it keeps 2 and is dropped.
        int kept = 0;
        for (int i = 0; i < face.Length; i++)
        {
            kept += IsRepeated(face, i) ? 0 : 1;
        }

        if (kept >= 3)
        {
            faces.Add(kept == face.Length ? face : WithoutRepeated(face));
        }
    }

    public static List<Corner[]> Copies(List<Corner[]> faces, IEnumerable<Matrix4x4> placements)
    {
        var copies = new List<Corner[]>();
        foreach (var placement in placements)
        {
            Matrix4x4.Invert(placement, out var inverse);
            // The inverse transpose keeps normals at right angles to a surface that is stretched
            // unevenly.
            var forNormals = Matrix4x4.Transpose(inverse);
            // A mirroring placement flips the winding, so the ring is written backwards to keep
            // its cross product pointing outwards.
            bool insideOut = placement.GetDeterminant() < 0f;
            // The length that a unit step along y has after placement: at a y scale of 2, a sway
            // of 0.3 becomes 0.6.
            float growth = placement.Y.Length();
            foreach (var face in faces)
            {
                var copy = new Corner[face.Length];
                for (int i = 0; i < face.Length; i++)
                {
                    copy[insideOut ? face.Length - 1 - i : i] = face[i] with
                    {
                        Position = Vector3.Transform(face[i].Position, placement),
                        Normal = Vector3.TransformNormal(face[i].Normal, forNormals).Normalised(),
                        Sway = face[i].Sway * growth,
                    };
                }

                copies.Add(copy);
            }
        }

        return copies;
    }

    /// <summary>Neighbours count by their area, which keeps large faces flat and bends the light on the bevels.</summary>
    public static void SetNormals(List<Corner[]> faces, float smoothDegrees)
    {
        var areas = faces.ConvertAll(Area);
        var meeting = new Dictionary<Vector3, List<Vector3>>(faces.Count);
        for (int i = 0; i < faces.Count; i++)
        {
            foreach (var corner in faces[i])
            {
                (CollectionsMarshal.GetValueRefOrAddDefault(meeting, Welded(corner.Position), out _) ??= new(4)).Add(areas[i]);
            }
        }

        // The margin lets level faces pass despite rounding, even at 0 degrees. At 75 the limit is
        // about 0.259, so adjoining sides of a cube, with a dot product of 0, stay apart.
        float limit = MathF.Cos(smoothDegrees * Maths.Deg2Rad) - 1e-4f;
        for (int i = 0; i < faces.Count; i++)
        {
            var own = Direction(areas[i]);
            foreach (ref var corner in faces[i].AsSpan())
            {
                var sum = Vector3.Zero;
                foreach (var area in meeting[Welded(corner.Position)])
                {
                    sum += Vector3.Dot(Direction(area), own) >= limit ? area : Vector3.Zero;
                }

                corner.Normal = Direction(sum);
            }
        }
    }

    private static Corner[] WithoutRepeated(Corner[] face) => [.. face.Where((_, i) => !IsRepeated(face, i))];

    private static bool IsRepeated(Corner[] face, int i) => Vector3.Distance(face[i].Position, face[(i + 1) % face.Length].Position) <= WeldDistance;

    // The areas of tiny faces are far shorter than what Normalised still takes for a direction.
    private static Vector3 Direction(Vector3 area) => area == Vector3.Zero ? Vector3.UnitY : Vector3.Normalize(area);

    // Adding zero turns -0 into 0.
    private static Vector3 Welded(Vector3 position) => Vector3.Round(position / WeldDistance) * WeldDistance + Vector3.Zero;

    private static Vector3 Area(Corner[] face)
    {
        var area = Vector3.Zero;
        // A fan from corner 0. The sum is twice the area long, which gives large faces their
        // weight in SetNormals.
        for (int i = 2; i < face.Length; i++)
        {
            area += Vector3.Cross(face[i - 1].Position - face[0].Position, face[i].Position - face[0].Position);
        }

        return area;
    }
}
