namespace Engine;

/// <summary>A box along the axes: its centre and half its size.</summary>
public record struct Bounds([property: Authored] Vector3 Centre, [property: Authored] Vector3 Extents)
{
    public readonly Vector3 Min => Centre - Extents;

    public readonly Vector3 Max => Centre + Extents;

    public readonly Vector3 Size => Extents * 2f;

    public static Bounds FromMinMax(Vector3 min, Vector3 max) => new((min + max) / 2f, (max - min) / 2f);

    public void Encapsulate(Vector3 point) => this = FromMinMax(Vector3.Min(Min, point), Vector3.Max(Max, point));

    public void Encapsulate(Bounds other) => this = FromMinMax(Vector3.Min(Min, other.Min), Vector3.Max(Max, other.Max));

    /// <summary>The border counts as inside.</summary>
    public readonly bool Contains(Vector3 point) => ClosestPoint(point) == point;

    public readonly Vector3 ClosestPoint(Vector3 point) => Vector3.Max(Min, Vector3.Min(Max, point));

    public readonly bool Intersects(Bounds other) => new Bounds(Centre, Extents + other.Extents).Contains(other.Centre);

    /// <summary>The smallest box along the axes that holds this one after the transformation.</summary>
    public readonly Bounds Transformed(in Matrix4x4 m) => new(
        Vector3.Transform(Centre, m),
        Vector3.Abs(new Vector3(m.M11, m.M12, m.M13) * Extents.X)
        + Vector3.Abs(new Vector3(m.M21, m.M22, m.M23) * Extents.Y)
        + Vector3.Abs(new Vector3(m.M31, m.M32, m.M33) * Extents.Z));
}
