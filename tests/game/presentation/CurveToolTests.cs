/*
 * Checks the curve and motion helpers by evaluating them at chosen points. Integer curves are
 * built from keys or from a float curve and converted back, float curves are shifted, mirrored,
 * measured and turned into bars, and motions are compared with their own velocity.
 */
namespace Tests;

public sealed class CurveToolTests : WorldTest
{
    [Fact]
    public void AnIntegerCurveHoldsEachValueUntilTheNextKey()
    {
        // The keys come in the wrong order and are sorted by time. Adding a second key at 10
        // therefore returns index 1 and replaces the 3 with 7.
        var curve = new IntegerAnimCurve(new IntegerKeyframe(10, 3), new IntegerKeyframe(0, 5));
        Assert.Equal(1, curve.AddKey(10, 7));
        Assert.Equal([5, 5, 5, 7, 7], new[] { -3, 0, 9, 10, 50 }.Select(curve.Evaluate));

        curve.PostWrapMode = CurveWrap.Loop;
        Assert.Equal((7, 0), (curve.Evaluate(10), curve.Evaluate(50)));
        ExpectError("Unsupported postWrapMode: Loop");
    }

    [Fact]
    public void IntegerCurvesRoundUpAndConvertBackAsSteps()
    {
        var curve = new IntegerAnimCurve(new Curve(new CurveKey(-0.5f, -1.5f), new CurveKey(4095.2f, 8191.5f)));
        // Rounding goes up, also below zero: -1.5 becomes -1 and 4095.2 becomes 4096.
        Assert.Equal((0, -1, 4096, 8192), (curve.GetKeyTime(0), curve.GetKeyValue(0), curve.GetKeyTime(1), curve.GetKeyValue(1)));
        Assert.Equal(-1, curve.ToAnimationCurve(isFixedPoint: false).Evaluate(4000));
        // In fixed point 4096 stands for 1, so the key at 4096 with the value 8192 lands at time 1
        // with the value 2.
        Assert.Equal(2, curve.ToAnimationCurve(isFixedPoint: true).Evaluate(1));
    }

    [Fact]
    public void CurvesAreMovedMirroredAndMeasured()
    {
        Curve line = Curve.Linear(0, 0, 1, 1);
        Assert.Equal(3.25f, line.Offset(2, 3).Evaluate(2.25f), 4);
        Assert.Equal(-0.25f, line.MirrorY().Evaluate(0.25f), 4);
        Assert.Equal([0, 0.5f, 6], new[] { line.AreaUnderCurve(0, 1, 0), line.AreaUnderCurve(0, 1, 1), Curve.Constant(2).AreaUnderCurve(0, 3, 4) });
    }

    [Fact]
    public void BarsTouchWhereKeysAreCloseAndLeaveGapsElsewhere()
    {
        Curve bars = new Curve(new CurveKey(0, 1), new CurveKey(1, 2), new CurveKey(5, 3)).CreateBarChart(1);
        // Each bar is 1 wide and centred on its key: the first two meet at 0.5, and nothing covers
        // 1.5 to 4.5.
        Assert.Equal([0, 1, 2, 0, 3, 0], new[] { -1, 0.4f, 0.6f, 3, 5, 6 }.Select(bars.Evaluate));
    }

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    [InlineData(2.5f)]
    public void MotionsCoverTheWholeWayAtTheVelocityTheyReport(float start)
    {
        foreach (Motion motion in new Motion[] { new MotionQuadratic(start), new MotionCubic(start) })
        {
            Assert.Equal((0, 1, start), (motion.Get(-1), motion.Get(2), motion.GetVelocity(0)));
            // The distance covered between 0.29 and 0.31, divided by 0.02, approximates the
            // velocity at 0.3.
            Assert.Equal((motion.Get(0.31f) - motion.Get(0.29f)) / 0.02f, motion.GetVelocity(0.3f), 0.01f);
        }

        Assert.Equal(start, new MotionCubic(start).GetVelocity(1));
    }
}
