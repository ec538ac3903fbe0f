namespace Engine;

/// <summary>One part of a <see cref="Shape"/>. It is made around its own origin, painted, placed and then repeated.</summary>
public abstract class ShapePart
{
    public Vector3 At;
    public Vector3 Turn;
    public Vector3 Scale = Vector3.One;

    /// <summary>Paints whatever has no colour yet.</summary>
    public Colour? Colour;

    /// <summary>Instead of one colour: colours from the bottom of the part to its top.</summary>
    public Gradient? Shade;

    /// <summary>How much the part shines by itself, from 0 to 1.</summary>
    public float Glow;

    /// <summary>Copies swung about the origin, each <c>[tilt, heading, size]</c>: spots on a cap, thorns on a ball.</summary>
    public Vector3[] Around = [];

    /// <summary>Copies in even steps about the y axis.</summary>
    public int Ring = 1;

    /// <summary>Copies at <c>[x, y, z, size, heading]</c>; the last two may be left out.</summary>
    public float[][] Places = [];

    /// <summary>Adds the mirror image in x.</summary>
    public bool Mirror;

    internal List<Corner[]> Build()
    {
        var faces = Make();
        Paint(faces);
        var placement = Matrix4x4.CreateScale(Scale) * Rotation(Turn.X, Turn.Y, Turn.Z) * Matrix4x4.CreateTranslation(At);
        faces = Faces.Copies(faces, [placement]);
        if (Around.Length > 0)
        {
            faces = Faces.Copies(faces, Around.Select(swing => Matrix4x4.CreateScale(swing.Z, At) * Rotation(swing.X, swing.Y)));
        }

        if (Ring > 1)
        {
            faces = Faces.Copies(faces, Enumerable.Range(0, Ring).Select(i => Rotation(0f, 360f * i / Ring)));
        }

        if (Places.Length > 0)
        {
            faces = Faces.Copies(faces, Places.Select(Placed));
        }

        return Mirror ? Faces.Copies(faces, [Matrix4x4.Identity, Matrix4x4.CreateScale(-1f, 1f, 1f)]) : faces;
    }

    /// <summary>New faces with normals, around the part's own origin.</summary>
    private protected abstract List<Corner[]> Make();

    private static Matrix4x4 Rotation(float x, float y, float z = 0f) => Matrix4x4.CreateFromQuaternion(Rotations.Euler(x, y, z));

    private static Matrix4x4 Placed(float[] place) =>
        Matrix4x4.CreateScale(place.Length > 3 ? place[3] : 1f)
        * Rotation(0f, place.ElementAtOrDefault(4))
        * Matrix4x4.CreateTranslation(place.ElementAtOrDefault(0), place.ElementAtOrDefault(1), place.ElementAtOrDefault(2));

    private void Paint(List<Corner[]> faces)
    {
        float bottom = float.MaxValue, top = float.MinValue;
        foreach (var face in faces)
        {
            foreach (var corner in face)
            {
                if (corner.Colour == null)
                {
                    (bottom, top) = (MathF.Min(bottom, corner.Position.Y), MathF.Max(top, corner.Position.Y));
                }
            }
        }

        foreach (var face in faces)
        {
            foreach (ref var corner in face.AsSpan())
            {
                corner.Colour ??= Shade?.Evaluate(Maths.InverseLerp(bottom, top, corner.Position.Y)) ?? Colour;
                corner.Glow = MathF.Max(corner.Glow, Glow);
            }
        }
    }
}
