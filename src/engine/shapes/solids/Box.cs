/*
 * Lays a skin over a grid of points and closes it with two flat lids. Rows rise from bottom to top
 * in two halves; columns go round the y axis in four quarters.
 */
namespace Engine;

/// <summary>A box with rounded edges, centred on the origin.</summary>
public sealed class Box : Primitive
{
    public Vector3 Size = Vector3.One;
    public float Bevel;
    public int Steps = 2;

    private protected override List<Corner[]> MakeSurface()
    {
        var half = Size / 2f;
        // Held to half the shortest side, since a larger radius would turn core negative.
        float radius = Maths.Clamp(Bevel, 0f, MathF.Min(half.X, MathF.Min(half.Y, half.Z)));
        var core = half - new Vector3(radius);
        int arc = Math.Max(1, Steps) + 1;

        // A sphere cut into its eight octants, each moved out to a corner of the box.
        var faces = Faces.Skin(arc * 2, arc * 4, (row, column) =>
        {
            var (upper, quarter) = (row / arc, column / arc);
            // With Steps at 2, arc is 3: rows 0 to 2 climb from -90 to 0 degrees, rows 3 to 5 from
            // 0 to 90.
            var (rise, reach) = MathF.SinCos((upper - 1 + row % arc / (arc - 1f)) * MathF.PI / 2f);
            var (x, z) = MathF.SinCos((quarter + column % arc / (arc - 1f)) * MathF.PI / 2f);
            var octant = new Vector3(quarter < 2 ? 1f : -1f, upper * 2f - 1f, quarter is 0 or 3 ? 1f : -1f);
            return octant * core + radius * new Vector3(x * reach, rise, z * reach);
        });

        Vector2[] lid = [new(core.X, core.Z), new(core.X, -core.Z), new(-core.X, -core.Z), new(-core.X, core.Z)];
        Faces.Add(faces, [.. lid.Select(p => new Corner(new Vector3(p.X, half.Y, p.Y)))]);
        // Mirroring x reverses the winding, so this lid faces down.
        Faces.Add(faces, [.. lid.Select(p => new Corner(new Vector3(-p.X, -half.Y, p.Y)))]);
        return faces;
    }
}
