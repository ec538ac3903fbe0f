/*
 * Builds moved, mirrored and bar-chart curves from the keys of another, and estimates the area
 * under one by sampling it. SmoothAllTangents differs in that it works on the given curve itself.
 */
namespace Zimbler.Presentation;

/// <summary>Makes curves from curves.</summary>
public static class AnimationCurveExtensions
{
    /// <summary>A moved copy, without the wrap modes.</summary>
    public static Curve Offset(this Curve curve, float x, float y) =>
        new(Array.ConvertAll(curve.CopyKeys(), key => key with { Time = key.Time + x, Value = key.Value + y }));

    public static void SmoothAllTangents(this Curve curve)
    {
        for (int i = 0; i < curve.Length; i++)
        {
            curve.SmoothTangents(i);
        }
    }

    /// <summary>The sum of as many trapezoids as there are samples.</summary>
    public static float AreaUnderCurve(this Curve curve, float start, float length, int samples)
    {
        // A length of 2 with 4 samples gives strips 0.5 wide, each counted at the mean of its two
        // edges. Without samples the area is 0.
        float area = 0;
        for (int i = 0; i < samples; i++)
        {
            float left = curve.Evaluate(i * length / samples + start);
            float right = curve.Evaluate((i + 1) * length / samples + start);
            area += length / samples * (left + right) * 0.5f;
        }

        return area;
    }

    /// <summary>A copy upside down. Steps stay steps.</summary>
    public static Curve MirrorY(this Curve curve)
    {
        // An infinite tangent marks a step, so its sign is kept while finite slopes are turned
        // round.
        static float Mirror(float tangent) => float.IsInfinity(tangent) ? tangent : -tangent;

        CurveKey[] keys = Array.ConvertAll(
            curve.CopyKeys(), key => new CurveKey(key.Time, -key.Value, Mirror(key.InTangent), Mirror(key.OutTangent)));
        return new Curve(keys) { PreWrap = curve.PreWrap, PostWrap = curve.PostWrap };
    }

    /// <summary>A stepped curve with a bar around each key and 0 between them.</summary>
    public static Curve CreateBarChart(this Curve curve, float barWidth)
    {
        var steps = new List<CurveKey>();
        void Step(float time, float value) => steps.Add(new CurveKey(time, value, float.PositiveInfinity));

        for (int i = 0; i < curve.Length; i++)
        {
            Step(curve[i].Time - barWidth / 2, curve[i].Value);
            // Falls to 0 only where a gap follows; otherwise the next bar takes over directly.
            // Keys at 0 and 1 with a width of 0.5 give bars from -0.25 to 0.25 and from 0.75 to
            // 1.25.
            if (i == curve.Length - 1 || curve[i + 1].Time - curve[i].Time > barWidth)
            {
                Step(curve[i].Time + barWidth / 2, 0);
            }
        }

        if (steps.Count > 0)
        {
            // Lets the curve begin at 0 just before the first bar, instead of at that bar's
            // height.
            Step(steps[0].Time - 0.01f, 0);
        }

        return new Curve([.. steps]);
    }
}
