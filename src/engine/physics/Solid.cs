using Jitter2.Collision;
using Jitter2.LinearMath;

namespace Engine;

/// <summary>
/// A shape where it stands in the world: a turned box, grown all round by a radius. That one form is a box, a sphere, a
/// capsule or a point, so every query is the same test between two solids.
/// </summary>
internal readonly record struct Solid(Vector3 Centre, Quaternion Rotation, Vector3 HalfSize, float Radius) : ISupportMappable
{
    /// <summary>Sweeps stop up to this far short of a surface; solids closer than this count as touching.</summary>
    public const float Tolerance = 2e-4f;

    /// <summary>After so many a ball can only graze the other, by less than a hair.</summary>
    private const int MostLooks = 32;

    public static Solid Sphere(Vector3 centre, float radius) => new(centre, Quaternion.Identity, Vector3.Zero, radius);

    public static Solid Capsule(Vector3 point1, Vector3 point2, float radius) => point1 == point2
        ? Sphere(point1, radius)
        : new((point1 + point2) / 2f, Rotations.FromTo(Vector3.UnitZ, point2 - point1), Vector3.UnitZ * Vector3.Distance(point1, point2) / 2f, radius);

    /// <summary>Half the size of the upright box around the solid.</summary>
    public Vector3 Extents =>
        Vector3.Abs(Vector3.Transform(Vector3.UnitX, Rotation)) * HalfSize.X
        + Vector3.Abs(Vector3.Transform(Vector3.UnitY, Rotation)) * HalfSize.Y
        + Vector3.Abs(Vector3.Transform(Vector3.UnitZ, Rotation)) * HalfSize.Z
        + new Vector3(Radius);

    public Vector3 ClosestPoint(Vector3 point)
    {
        Vector3 local = Vector3.Transform(point - Centre, Quaternion.Conjugate(Rotation));
        Vector3 core = Vector3.Clamp(local, -HalfSize, HalfSize);
        float distance = Vector3.Distance(local, core);
        return distance <= Radius ? point : Centre + Vector3.Transform(core + (local - core) * (Radius / distance), Rotation);
    }

    public bool Touches(in Solid other)
    {
        if (HalfSize == Vector3.Zero)
        {
            return Vector3.Distance(other.ClosestPoint(Centre), Centre) <= Radius + Tolerance;
        }

        return NarrowPhase.Overlap(this with { Radius = Radius + Tolerance }, other, Rotation, other.Rotation,
            JVector.Zero, other.Centre - Centre);
    }

    /// <summary>Moves this solid along a direction of length 1 until it meets another that it does not touch yet.</summary>
    public bool Sweep(Vector3 direction, in Solid other, out float distance, out Vector3 point, out Vector3 normal)
    {
        if (HalfSize == Vector3.Zero)
        {
            return SweepBall(direction, other, out distance, out point, out normal);
        }

        // Measured from our own centre, so that the answer is as exact far from the origin as near it.
        bool met = NarrowPhase.Sweep(this, other, Rotation, other.Rotation, JVector.Zero, other.Centre - Centre,
            direction, JVector.Zero, out _, out JVector onOther, out JVector inwards, out distance);
        point = Centre + (Vector3)onOther;
        normal = inwards == JVector.Zero ? -direction : -(Vector3)inwards;
        return met;
    }

    public void SupportMap(in JVector direction, out JVector result)
    {
        Vector3 towards = direction;
        result = Vector3.CopySign(HalfSize, towards) + towards.Normalised() * Radius;
    }

    public void GetCenter(out JVector point) => point = JVector.Zero;

    /// <summary>
    /// The other lies wholly behind the plane that faces us at its nearest point. So the ball may go on to that plane at once and
    /// look again, and passes by if it comes no nearer.
    /// </summary>
    private bool SweepBall(Vector3 direction, in Solid other, out float distance, out Vector3 point, out Vector3 normal)
    {
        Solid fromHere = other with { Centre = other.Centre - Centre };
        (distance, point, normal) = (0f, Centre, -direction);
        for (int look = 0; look < MostLooks; look++)
        {
            Vector3 place = direction * distance;
            Vector3 nearest = fromHere.ClosestPoint(place);
            float gap = Vector3.Distance(place, nearest);
            if (gap <= Radius + Tolerance / 2f)
            {
                point = Centre + nearest;
                return true;
            }

            normal = (place - nearest) / gap;
            float approach = -Vector3.Dot(normal, direction);
            if (approach <= 0f)
            {
                return false;
            }

            distance += (gap - Radius) / approach;
        }

        return false;
    }
}
