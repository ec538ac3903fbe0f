/*
 * Keeps whole-number keys in a list sorted by time and looks values up by binary search. AddKey
 * preserves that order, and both constructors fill the list through it. Evaluate depends on the
 * order for its end checks as well as its search. Conversion from a Curve rounds up, and
 * conversion back makes each key a step.
 */
namespace Zimbler.Presentation;

/// <summary>A stepped curve of whole numbers: each value holds until the next key. Nothing in the game uses it.</summary>
public sealed class IntegerAnimCurve
{
    private readonly List<IntegerKeyframe> m_Keys = [];

    public IntegerAnimCurve(params IntegerKeyframe[] keys) => Array.ForEach(keys, key => AddKey(key));

    public IntegerAnimCurve(Curve curve) => FromAnimationCurve(curve);

    public CurveWrap PreWrapMode { get; set; }

    public CurveWrap PostWrapMode { get; set; }

    public int keyCount => m_Keys.Count;

    public int GetKeyTime(int index) => m_Keys[index].Time;

    public int GetKeyValue(int index) => m_Keys[index].Value;

    public int AddKey(int time, int value) => AddKey(new IntegerKeyframe(time, value));

    /// <summary>Replaces a key at the same time, and answers where the key stands.</summary>
    public int AddKey(IntegerKeyframe key)
    {
        int index = m_Keys.BinarySearch(key);
        if (index >= 0)
        {
            m_Keys[index] = key;
            return index;
        }

        // A failed search answers the complement of the place where the key belongs: adding time
        // 20 to keys at 10 and 30 gives ~1, so it goes in at index 1.
        m_Keys.Insert(~index, key);
        return ~index;
    }

    public void RemoveKeyAtTime(int time) => m_Keys.RemoveAll(key => key.Time == time);

    public void ClearKeys() => m_Keys.Clear();

    public void SortKeys() => m_Keys.Sort();

    public int Evaluate(int time)
    {
        if (m_Keys.Count == 0)
        {
            return 0;
        }

        if (time < m_Keys[0].Time)
        {
            return Beyond(m_Keys[0], PreWrapMode, "preWrapMode");
        }

        if (time > m_Keys[^1].Time)
        {
            return Beyond(m_Keys[^1], PostWrapMode, "postWrapMode");
        }

        // The 0 is only a filler, as the search is for a time. For 20 between keys at 10 and 30 it
        // gives ~1, and one less is the key at 10. The checks above ensure that an earlier key
        // exists.
        int index = m_Keys.BinarySearch(new IntegerKeyframe(time, 0));
        return m_Keys[index >= 0 ? index : ~index - 1].Value;
    }

    public void FromAnimationCurve(Curve curve)
    {
        ClearKeys();
        foreach (CurveKey key in curve.Keys)
        {
            // Times 1.2 and 1.8 both become 2, and the key added later replaces the other.
            AddKey((int)MathF.Ceiling(key.Time), (int)MathF.Ceiling(key.Value));
        }

        PreWrapMode = curve.PreWrap;
        PostWrapMode = curve.PostWrap;
    }

    public Curve ToAnimationCurve(bool isFixedPoint)
    {
        float ToFloat(int value) => isFixedPoint ? FxMath.ToFloat(value) : value;

        // The infinite tangent makes each value hold until the next key instead of sloping towards
        // it.
        return new Curve([.. m_Keys.Select(key => new CurveKey(ToFloat(key.Time), ToFloat(key.Value), float.PositiveInfinity))])
        {
            PreWrap = PreWrapMode,
            PostWrap = PostWrapMode,
        };
    }

    /// <summary>
    /// Holds the end key's value for the three modes named here; any other is logged as an error
    /// and gives 0.
    /// </summary>
    private static int Beyond(IntegerKeyframe end, CurveWrap mode, string side)
    {
        if (mode is CurveWrap.Default or CurveWrap.Once or CurveWrap.Hold)
        {
            return end.Value;
        }

        Logger.Error($"Unsupported {side}: {mode}");
        return 0;
    }
}
