namespace Engine;

/// <summary>A mesh that is described as a list of solids and built when it is first needed.</summary>
[ContentFile(".shape")]
public sealed class Shape : Mesh
{
    public ShapePart[] Parts = [];

    /// <summary>How far its top bends in a wind of strength 1. What lies at or below its origin stands still.</summary>
    public float Bend;

    // Several threads may include one shape at the same time.
    [ThreadStatic] private static HashSet<Shape>? s_Building;

    /// <summary>The faces of all parts; what has no colour yet is left for the shape that includes this one.</summary>
    internal List<Corner[]> BuildFaces()
    {
        if (!(s_Building ??= []).Add(this))
        {
            Logger.Error($"[Shape] {Name} includes itself");
            return [];
        }

        List<Corner[]> faces;
        try
        {
            faces = [.. Parts.SelectMany(part => part.Build())];
        }
        finally
        {
            s_Building.Remove(this);
        }

        if (Bend != 0 && faces.Count > 0)
        {
            Loosen(faces);
        }

        return faces;
    }

    protected override void Build()
    {
        List<Corner[]> faces = BuildFaces();
        var numbers = new Dictionary<Corner, int>(faces.Count * 2);
        var triangles = new List<int>(faces.Count * 6);
        foreach (var face in faces)
        {
            for (int i = 2; i < face.Length; i++)
            {
                triangles.AddRange(Number(face[0]), Number(face[i - 1]), Number(face[i]));
            }
        }

        Corner[] corners = [.. numbers.Keys];
        SetGeometry(
            Array.ConvertAll(corners, corner => corner.Position),
            [.. triangles],
            normals: Array.ConvertAll(corners, corner => corner.Normal),
            colours: Array.ConvertAll(corners, corner => (Colour32)(corner.Colour ?? Colour.White)),
            glow: Array.ConvertAll(corners, corner => corner.Glow),
            sway: Array.ConvertAll(corners, corner => corner.Sway));

        int Number(Corner corner) => numbers.TryAdd(corner, numbers.Count) ? numbers.Count - 1 : numbers[corner];
    }

    private void Loosen(List<Corner[]> faces)
    {
        float top = faces.Max(face => face.Max(corner => corner.Position.Y));
        foreach (var face in faces)
        {
            foreach (ref var corner in face.AsSpan())
            {
                float height = top > 0 ? MathF.Max(corner.Position.Y, 0) / top : 0;
                corner.Sway += Bend * height * height;
            }
        }
    }
}
