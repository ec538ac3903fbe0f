namespace Engine;

/// <summary>A solid with a surface of its own, which can be dented and is shaded smoothly or in facets.</summary>
public abstract class Primitive : ShapePart
{
    /// <summary>Faces that meet at a smaller angle, in degrees, are shaded as one curved surface. 0 gives facets.</summary>
    public float Smooth = 75f;

    /// <summary>How far points are pushed out of place, for rocks and foliage.</summary>
    public float Lumps;

    /// <summary>Chooses another pattern of lumps.</summary>
    public int Seed;

    private protected sealed override List<Corner[]> Make()
    {
        var faces = MakeSurface();
        if (Lumps != 0f)
        {
            foreach (var face in faces)
            {
                foreach (ref var corner in face.AsSpan())
                {
                    corner.Position += Lumps * Dent(corner.Position);
                }
            }
        }

        Faces.SetNormals(faces, Smooth);
        return faces;
    }

    /// <summary>At low quality a picture has fewer pixels, in which a great many sides look no rounder than some.</summary>
    private protected static int Drawn(int sides) =>
        Quality.Level == Quality.Low ? Math.Max(Math.Clamp(sides, 3, 10), sides * 7 / 10) : Math.Max(3, sides);

    private protected abstract List<Corner[]> MakeSurface();

    // A function of the place alone, so that faces which share a point stay joined.
    private Vector3 Dent(Vector3 p) => new(
        MathF.Sin(p.Y * 7.1f + p.Z * 4.3f + Seed) * MathF.Cos(p.X * 3.7f),
        MathF.Sin(p.Z * 6.3f + p.X * 5.9f + Seed * 2f) * MathF.Cos(p.Y * 4.1f),
        MathF.Sin(p.X * 6.7f + p.Y * 5.3f + Seed * 3f) * MathF.Cos(p.Z * 3.3f));
}
