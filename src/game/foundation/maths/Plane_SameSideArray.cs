namespace Zimbler.Foundation;

/// <summary>Which side of a plane points are on. A point on the plane is on its negative side. Nothing in the game uses it.</summary>
public static class Plane_SameSideArray
{
    public static bool SameSide(this Plane plane, Vector3[] points) =>
        points.DistinctBy(point => Plane.DotCoordinate(plane, point) > 0f).Count() < 2;
}
