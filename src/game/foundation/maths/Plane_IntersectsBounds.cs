namespace Zimbler.Foundation;

/// <summary>Whether a plane cuts a box. Nothing in the game uses it.</summary>
public static class Plane_IntersectsBounds
{
    public static bool IntersectsBounds(this Plane plane, Bounds bounds) => !plane.SameSide(bounds.ToPoints());
}
