namespace Engine;

/// <summary>A cord with round ends that bends smoothly along a path: limbs, stalks, arches.</summary>
public sealed class Tube : Primitive
{
    /// <summary>Points <c>[x, y, z, radius]</c>. It starts at the first, ends at the last and leans to the others.</summary>
    public Vector4[] Path = [];

    public int Sides = 8;
    public int Steps = 3;

    private protected override List<Corner[]> MakeSurface()
    {
        var path = Outlines.Round(Path, float.MaxValue, Steps, closed: false);
        if (path.Count < 2)
        {
            return [];
        }

        var rings = new List<(Vector3 Centre, float Radius, Quaternion Frame)>();
        var frame = Quaternion.Identity;
        for (int i = 0; i < path.Count; i++)
        {
            // Each ring is turned from the last by the least amount, so that the cord never twists.
            var along = (path[Math.Min(i + 1, path.Count - 1)] - path[Math.Max(i - 1, 0)]).AsVector3().Normalised();
            frame = Rotations.FromTo(frame.Rotate(Vector3.UnitY), along) * frame;
            var (centre, radius) = (path[i].AsVector3(), path[i].W);
            float[] latitudes = i == 0 ? [-90f, -45f, 0f] : i == path.Count - 1 ? [0f, 45f, 90f] : [0f];
            foreach (float latitude in latitudes)
            {
                var (rise, reach) = MathF.SinCos(latitude * Maths.Deg2Rad);
                rings.Add((centre + along * radius * rise, radius * reach, frame));
            }
        }

        int sides = Drawn(Sides);
        return Faces.Skin(rings.Count, sides, (row, side) =>
        {
            var (x, z) = MathF.SinCos(MathF.Tau * side / sides);
            return rings[row].Centre + rings[row].Frame.Rotate(new Vector3(x, 0f, z) * rings[row].Radius);
        });
    }
}
