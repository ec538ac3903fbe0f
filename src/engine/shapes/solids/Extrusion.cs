namespace Engine;

/// <summary>An outline in x and y given a depth along z: stars, leaves, arrows, signs.</summary>
public sealed class Extrusion : Primitive
{
    /// <summary>In either direction; it may have dents, but must not cross itself.</summary>
    public Vector2[] Outline = [];

    public float Depth = 0.2f;

    /// <summary>Rounds the corners of the outline.</summary>
    public float Round;

    /// <summary>Rounds the front and back edge. Keep it well below <see cref="Round"/>, or sharp tips fold over.</summary>
    public float Bevel;

    public int Steps = 2;

    private protected override List<Corner[]> MakeSurface()
    {
        var outline = Outlines.Round([.. Outline.Select(point => point.AsVector4())], Round, Steps, closed: true)
            .ConvertAll(point => point.AsVector2());
        if (Outlines.Area(outline) < 0f)
        {
            outline.Reverse();
        }

        float bevel = Maths.Clamp(Bevel, 0f, Depth / 2f);
        int arc = Math.Max(1, Steps) + 1;
        var faces = Faces.Skin(arc * 2, outline.Count, Point);
        foreach (int[] triangle in Outlines.Fill(outline))
        {
            Faces.Add(faces, [.. triangle.Select(i => new Corner(Point(arc * 2 - 1, i)))]);
            Faces.Add(faces, [.. Enumerable.Reverse(triangle).Select(i => new Corner(Point(0, i)))]);
        }

        return faces;

        Vector3 Point(int row, int i)
        {
            int front = row / arc;
            var (rise, reach) = MathF.SinCos((front - 1 + row % arc / (arc - 1f)) * MathF.PI / 2f);
            var inset = outline[i] + Inwards(outline, i) * bevel * (1f - reach);
            return new Vector3(inset, (front * 2 - 1) * (Depth / 2f - bevel) + rise * bevel);
        }
    }

    /// <summary>The step that moves both sides at a corner in by one; held short at sharp tips.</summary>
    private static Vector2 Inwards(List<Vector2> outline, int i)
    {
        var before = (outline[i] - outline[(i + outline.Count - 1) % outline.Count]).Normalised();
        var after = (outline[(i + 1) % outline.Count] - outline[i]).Normalised();
        var along = (before + after).Normalised();
        return new Vector2(-along.Y, along.X) / MathF.Max(0.4f, Vector2.Dot(along, before));
    }
}
