namespace Engine;

/// <summary>
/// Asks what lies along a line or inside a shape. Every query sees the colliders as they stand at that moment, trigger
/// volumes included, and allocates nothing. A cast hits only what is strictly nearer than its length, which may be infinite.
/// </summary>
public static class Physics
{
    /// <summary>Message to both objects when a body meets a trigger volume; the argument is the other collider.</summary>
    public const string TriggerEntered = "OnTriggerEntered";

    /// <summary>Message to both objects when they have parted again; the argument is the other collider.</summary>
    public const string TriggerLeft = "OnTriggerLeft";

    /// <summary>Message to both objects when a body strikes a solid collider; the argument is a <see cref="Contact"/>.</summary>
    public const string ContactBegun = "OnContactBegun";

    /// <summary>The nearest hit of a ray. A collider around its origin is ignored.</summary>
    public static bool Raycast(Vector3 origin, Vector3 direction, float length, LayerMask layers, out CastHit hit) =>
        SphereCast(origin, 0f, direction, length, layers, out hit);

    /// <summary>The nearest hit of a moving sphere. Colliders that it touches at the start are ignored.</summary>
    public static bool SphereCast(Vector3 origin, float radius, Vector3 direction, float length, LayerMask layers, out CastHit hit)
    {
        hit = default;
        return new Cast(Solid.Sphere(origin, radius), direction, length).Collect(layers, false, new Span<CastHit>(ref hit)) > 0;
    }

    /// <summary>
    /// Every hit of a moving sphere, nearest first; answers how many were written. Colliders that it touches at the start
    /// are hit at distance 0.
    /// </summary>
    public static int SphereCastAll(
        Vector3 origin, float radius, Vector3 direction, float length, LayerMask layers, Span<CastHit> hits) =>
        new Cast(Solid.Sphere(origin, radius), direction, length).Collect(layers, true, hits);

    /// <summary>As <see cref="SphereCast"/>, for the capsule whose round ends have these two centres.</summary>
    public static bool CapsuleCast(Vector3 point1, Vector3 point2, float radius, Vector3 direction, float length, LayerMask layers, out CastHit hit)
    {
        hit = default;
        return new Cast(Solid.Capsule(point1, point2, radius), direction, length).Collect(layers, false, new Span<CastHit>(ref hit)) > 0;
    }

    /// <summary>As <see cref="SphereCastAll"/>, for a capsule.</summary>
    public static int CapsuleCastAll(
        Vector3 point1, Vector3 point2, float radius, Vector3 direction, float length, LayerMask layers, Span<CastHit> hits) =>
        new Cast(Solid.Capsule(point1, point2, radius), direction, length).Collect(layers, true, hits);

    /// <summary>The colliders that touch a sphere, oldest first; answers how many were written.</summary>
    public static int OverlapSphere(Vector3 centre, float radius, LayerMask layers, Span<Collider> found) =>
        Overlap(Solid.Sphere(centre, radius), layers, found);

    /// <summary>The colliders that touch an upright box, oldest first; answers how many were written.</summary>
    public static int OverlapBox(Vector3 centre, Vector3 halfSize, LayerMask layers, Span<Collider> found) =>
        OverlapBox(centre, halfSize, Quaternion.Identity, layers, found);

    /// <summary>The same for a box that is turned.</summary>
    public static int OverlapBox(Vector3 centre, Vector3 halfSize, Quaternion rotation, LayerMask layers, Span<Collider> found) =>
        Overlap(new Solid(centre, rotation, halfSize, 0f), layers, found);

    private static int Overlap(in Solid solid, LayerMask layers, Span<Collider> found)
    {
        int count = 0;
        foreach (ColliderProxy proxy in ColliderProxy.Search(solid.Centre - solid.Extents, solid.Centre + solid.Extents, layers))
        {
            if (solid.Touches(proxy.Solid))
            {
                count = Ranking.Insert(found, count, proxy.Collider, static (a, b) => a.Id < b.Id);
            }
        }

        return count;
    }
}
