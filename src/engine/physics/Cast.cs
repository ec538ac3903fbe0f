namespace Engine;

/// <summary>A solid on its way along a straight line, and the rules for what it hits.</summary>
internal readonly struct Cast(Solid solid, Vector3 direction, float length)
{
    private const float Endless = 100_000f;

    private readonly Vector3 m_Direction = direction.Normalised();
    private readonly float m_Length = Math.Clamp(length, 0f, Endless);

    /// <summary>Writes the hits nearest first, equal distances oldest first, and answers how many fitted.</summary>
    public int Collect(LayerMask layers, bool reportOverlaps, Span<CastHit> hits)
    {
        Vector3 end = solid.Centre + m_Direction * m_Length;
        Vector3 extents = solid.Extents;
        Vector3 min = Vector3.Min(solid.Centre, end) - extents;
        Vector3 max = Vector3.Max(solid.Centre, end) + extents;
        int count = 0;
        foreach (ColliderProxy proxy in ColliderProxy.Search(min, max, layers))
        {
            if (Meets(proxy.Collider, proxy.Solid, reportOverlaps, out CastHit hit))
            {
                count = Ranking.Insert(hits, count, hit, static (a, b) =>
                    a.Distance != b.Distance ? a.Distance < b.Distance : a.Collider.Id < b.Collider.Id);
            }
        }

        return count;
    }

    public bool Meets(Collider collider, in Solid target, bool reportOverlaps, out CastHit hit)
    {
        hit = default;
        if (solid.Touches(target))
        {
            if (reportOverlaps)
            {
                hit = new CastHit(collider, 0f, target.ClosestPoint(solid.Centre), -m_Direction);
            }

            return reportOverlaps;
        }

        // A surface exactly at the cast's length is no hit, although the sweep stops a hair short of it.
        if (m_Length == 0f || m_Direction == Vector3.Zero
            || !solid.Sweep(m_Direction, target, out float distance, out Vector3 point, out Vector3 normal)
            || distance >= m_Length - Solid.Tolerance)
        {
            return false;
        }

        hit = new CastHit(collider, distance, point, normal);
        return true;
    }
}
