namespace Engine;

/// <summary>A smooth curve through points in its object's space. Equal distances are equal lengths of it, in that space's units.</summary>
public sealed class SplinePath : Component
{
    private const int StepsPerSpan = 32;

    [Authored] private Vector3[] m_Points = [];
    [Authored] private bool m_Closed;

    /// <summary>The length up to each of the short steps that the curve is measured in.</summary>
    private float[]? m_Lengths;

    public ReadOnlySpan<Vector3> Points => m_Points;

    /// <summary>The last point leads on to the first.</summary>
    public bool Closed => m_Closed;

    public float Length => Lengths[^1];

    private float[] Lengths => m_Lengths ??= Measure();

    private int Spans => m_Points.Length < 2 ? 0 : m_Points.Length - (m_Closed ? 0 : 1);

    public void SetPoints(ReadOnlySpan<Vector3> points, bool closed = false) => (m_Points, m_Closed, m_Lengths) = ([.. points], closed, null);

    /// <summary>Brings a distance onto the path: round and round on a closed one, no further than the ends of an open one.</summary>
    public float Wrap(float distance) => m_Closed && Length > 0 ? Maths.Repeat(distance, Length) : Maths.Clamp(distance, 0, Length);

    /// <summary>In world space.</summary>
    public Vector3 PointAt(float distance)
    {
        if (Spans == 0)
        {
            return Transform.TransformPoint(m_Points.FirstOrDefault());
        }

        distance = Wrap(distance);
        int found = Array.BinarySearch(Lengths, distance);
        int step = Math.Min(found >= 0 ? found : ~found - 1, Lengths.Length - 2);
        return Transform.TransformPoint(AtStep(step, Maths.InverseLerp(Lengths[step], Lengths[step + 1], distance)));
    }

    /// <summary>How far along it comes nearest to a place in its own space.</summary>
    public float DistanceNear(Vector3 place)
    {
        (float distance, float apart) = (0, float.PositiveInfinity);
        for (int step = 0; step < Lengths.Length - 1; step++)
        {
            Vector3 from = AtStep(step, 0), to = AtStep(step, 1);
            float share = from == to ? 0 : Maths.Clamp(Vector3.Dot(place - from, to - from) / Vector3.DistanceSquared(from, to), 0, 1);
            if (Vector3.DistanceSquared(Vector3.Lerp(from, to, share), place) is var found && found < apart)
            {
                (distance, apart) = (Maths.Lerp(Lengths[step], Lengths[step + 1], share), found);
            }
        }

        return distance;
    }

    private float[] Measure()
    {
        var lengths = new float[Spans * StepsPerSpan + 1];
        for (int step = 0; step < lengths.Length - 1; step++)
        {
            lengths[step + 1] = lengths[step] + Vector3.Distance(AtStep(step, 0), AtStep(step, 1));
        }

        return lengths;
    }

    // A Catmull-Rom span: at each point the curve runs parallel to the line between that point's neighbours.
    private Vector3 AtStep(int step, float share)
    {
        int span = step / StepsPerSpan;
        float t = (step % StepsPerSpan + share) / StepsPerSpan;
        Vector3 before = Point(span - 1), from = Point(span), to = Point(span + 1), after = Point(span + 2);
        return from + 0.5f * t * (to - before + t * (2 * before - 5 * from + 4 * to - after + t * (3 * (from - to) + after - before)));
    }

    // An open path is thought to go straight on beyond its ends.
    private Vector3 Point(int index) =>
        m_Closed ? m_Points[(index + m_Points.Length) % m_Points.Length]
        : index < 0 ? 2 * m_Points[0] - m_Points[1]
        : index >= m_Points.Length ? 2 * m_Points[^1] - m_Points[^2]
        : m_Points[index];
}
