namespace Zimbler.Level;

/// <summary>One jump: a <see cref="PrecalculateArc"/> bent to the height of its landing.</summary>
public sealed class CalculatedArc(Curve curve, float jumpHeight, float jumpDistance)
{
    // A curve allocates when its number of keys changes, so a reused arc keeps one for each number it has met.
    private readonly Dictionary<int, Curve> m_BentCurves = [];

    public Curve Curve { get; private set; } = curve;

    public float JumpHeight { get; private set; } = jumpHeight;

    public float JumpDistance { get; private set; } = jumpDistance;

    /// <summary>The value of the last key, in jump heights.</summary>
    public float EndValue => Curve.Keys[^1].Value;

    public float EndTime => Curve.Keys[^1].Time;

    /// <summary>The height above the take-off after a distance, on an arc made longer by the offset.</summary>
    public float EvaluateDistance(float distance, float distanceOffset) => JumpHeight > 0
        ? Curve.Evaluate(1 / (JumpDistance + distanceOffset) * distance) * JumpHeight
        : Curve.Evaluate(distance);

    public float Evaluate(float time) => Curve.Evaluate(time);

    public float DistanceScaled(float distance) => JumpHeight > 0 ? 1 / JumpDistance * distance : distance;

    internal void Set(Curve template, float height, float distance) => (Curve, JumpHeight, JumpDistance) = (template, height, distance);

    internal void UseKeys(ReadOnlySpan<CurveKey> keys, bool smooth)
    {
        if (!m_BentCurves.TryGetValue(keys.Length, out Curve? bent))
        {
            m_BentCurves[keys.Length] = bent = new Curve();
        }

        bent.SetKeys(keys);
        if (smooth)
        {
            bent.SmoothAllTangents();
        }

        Curve = bent;
    }
}
