/*
 * Keeps the keys in one array sorted by time; SetKeys and AddKey restore that order through
 * SortIn. Evaluate brings the time into the range of the keys with Wrap, searches from the front
 * for the segment around it and blends its two keys in Between. Both the search and the wrapping
 * rely on the order.
 */
namespace Engine;

/// <summary>A cubic Hermite curve through keys that are kept in order of time.</summary>
public sealed class Curve
{
    private CurveKey[] m_Keys = [];

    public Curve(params ReadOnlySpan<CurveKey> keys) => SetKeys(keys);

    public Curve()
    {
    }

    public CurveWrap PreWrap { get; set; }

    public CurveWrap PostWrap { get; set; }

    /// <summary>
    /// A view of the live array: SmoothTangents, or SetKeys with as many keys, changes what it
    /// shows, while AddKey moves on to a new array.
    /// </summary>
    public ReadOnlySpan<CurveKey> Keys => m_Keys;

    public int Length => m_Keys.Length;

    public CurveKey this[int index] => m_Keys[index];

    public static Curve Constant(float value) => new(new CurveKey(0f, value));

    public static Curve Linear(float startTime, float startValue, float endTime, float endValue)
    {
        CurveKey start = new(startTime, startValue), end = new(endTime, endValue);
        float slope = Slope(start, end);
        return new Curve(start with { OutTangent = slope }, end with { InTangent = slope });
    }

    public Curve Copy() => new(m_Keys) { PreWrap = PreWrap, PostWrap = PostWrap };

    public CurveKey[] CopyKeys() => [.. m_Keys];

    /// <summary>Takes over the keys; allocates only when their number changes.</summary>
    public void SetKeys(ReadOnlySpan<CurveKey> keys)
    {
        if (keys.Length != m_Keys.Length)
        {
            m_Keys = new CurveKey[keys.Length];
        }

        keys.CopyTo(m_Keys);
        // Each pass sorts one more key into those before it. Unlike AddKey, this accepts keys at
        // equal times.
        for (int i = 1; i < m_Keys.Length; i++)
        {
            SortIn(i);
        }
    }

    /// <summary>Answers the index of the new key, or -1 when there is already one at that time.</summary>
    public int AddKey(CurveKey key)
    {
        if (Array.Exists(m_Keys, other => other.Time == key.Time))
        {
            return -1;
        }

        m_Keys = [.. m_Keys, key];
        return SortIn(m_Keys.Length - 1);
    }

    /// <summary>Gives the key the mean of the slopes to its neighbours, or at an end the slope to its only one.</summary>
    public void SmoothTangents(int index)
    {
        if (m_Keys.Length < 2)
        {
            return;
        }

        // At an end both pairs are the same segment, so the mean is its slope. Of three keys,
        // index 0 uses 0-1 twice, index 1 uses 0-1 and 1-2, index 2 uses 1-2 twice.
        int before = Math.Max(index - 1, 0), after = Math.Min(index, m_Keys.Length - 2);
        float slope = (Slope(m_Keys[before], m_Keys[before + 1]) + Slope(m_Keys[after], m_Keys[after + 1])) / 2f;
        m_Keys[index] = m_Keys[index] with { InTangent = slope, OutTangent = slope };
    }

    public float Evaluate(float time)
    {
        if (m_Keys.Length == 0)
        {
            return 0f;
        }

        time = Wrap(time);
        for (int i = 1; i < m_Keys.Length; i++)
        {
            // Being strict, this lets the later of two keys at one time win and leaves Between a
            // span above zero.
            if (time < m_Keys[i].Time)
            {
                return Between(m_Keys[i - 1], m_Keys[i], time);
            }
        }

        return m_Keys[^1].Value;
    }

    private static float Slope(CurveKey a, CurveKey b) => a.Time == b.Time ? 0f : (b.Value - a.Value) / (b.Time - a.Time);

    private static float Between(in CurveKey left, in CurveKey right, float time)
    {
        // An infinite tangent on either side makes a step: the left value holds until the right
        // key's time.
        if (float.IsInfinity(left.OutTangent) || float.IsInfinity(right.InTangent))
        {
            return left.Value;
        }

        float span = right.Time - left.Time;
        float t = (time - left.Time) / span, rest = 1f - t;
        // Tangents are slopes per unit of time, hence the span. Halfway from 0 to 10 over a span
        // of 2, leaving at slope 4 and arriving flat, gives 5 + 1 = 6.
        return left.Value + (right.Value - left.Value) * t * t * (3f - 2f * t)
            + span * t * rest * (left.OutTangent * rest - right.InTangent * t);
    }

    private float Wrap(float time)
    {
        float start = m_Keys[0].Time, end = m_Keys[^1].Time;
        if (time >= start && time <= end)
        {
            return time;
        }

        // Keys at a single time leave no length to repeat, so they fall to the clamp. With keys
        // from 1 to 3, time 4.5 loops to 2.5 and ping-pongs to 1.5.
        return (time < start ? PreWrap : PostWrap) switch
        {
            CurveWrap.Loop when end > start => start + Maths.Repeat(time - start, end - start),
            CurveWrap.PingPong when end > start => start + Maths.PingPong(time - start, end - start),
            _ => Maths.Clamp(time, start, end),
        };
    }

    /// <summary>
    /// Expects the keys before the index to be sorted already; keys at equal times keep their
    /// order.
    /// </summary>
    private int SortIn(int index)
    {
        for (; index > 0 && m_Keys[index - 1].Time > m_Keys[index].Time; index--)
        {
            (m_Keys[index - 1], m_Keys[index]) = (m_Keys[index], m_Keys[index - 1]);
        }

        return index;
    }
}
