namespace Tests;

public sealed class MathsTests : WorldTest
{
    [Theory]
    [InlineData(90, 0, 0, 0, -1, 0)]
    [InlineData(0, 90, 0, 1, 0, 0)]
    [InlineData(0, 0, 50, 0, 0, 1)]
    [InlineData(30, 90, 70, 0.8660254f, -0.5f, 0)]
    public void EulerAnglesTurnAboutZThenXThenY(float x, float y, float z, float forwardX, float forwardY, float forwardZ) =>
        Near.Equal(new Vector3(forwardX, forwardY, forwardZ), Rotations.Euler(x, y, z).Rotate(Vector3.UnitZ));

    [Theory]
    [InlineData(-20, -90, 10, 340, 270, 10)]
    [InlineData(0, 360, 0, 0, 0, 0)]
    [InlineData(90, 30, 0, 90, 30, 0)]
    public void AnglesReadBackWithinOneTurn(float x, float y, float z, float backX, float backY, float backZ) =>
        Near.Equal(new Vector3(backX, backY, backZ), Rotations.Euler(x, y, z).ToEuler(), 0.01f);

    [Theory]
    [InlineData(1, 2, 3)]
    [InlineData(0, 1, 0)]
    [InlineData(0, 0, -1)]
    public void LookingAndTurningReachEveryDirection(float x, float y, float z)
    {
        var direction = new Vector3(x, y, z);

        Near.Equal(direction.Normalised(), Rotations.Look(direction).Rotate(Vector3.UnitZ));
        Near.Equal(direction.Normalised(), Rotations.FromTo(Vector3.UnitZ, direction).Rotate(Vector3.UnitZ));
    }

    [Fact]
    public void HalvesRoundToEven() => Assert.Equal([0, 2, 2], new[] { 0.5f, 1.5f, 2.5f }.Select(Maths.RoundToInt));

    [Fact]
    public void SmoothingStandsStillWithoutTimeAndNeverPassesItsTarget()
    {
        float velocity = 500f, value = Maths.SmoothDamp(1f, 10f, ref velocity, 0.3f, 0f);
        Assert.Equal((1f, 500f), (value, velocity));

        for (int frame = 0; frame < 120; frame++)
        {
            value = Maths.SmoothDamp(value, 10f, ref velocity, 0.3f, FrameTime);
            Assert.InRange(value, 1f, 10f);
        }

        Assert.Equal(10f, value, 0.001f);
    }

    [Theory]
    [InlineData(CurveWrap.Default, 0.25f, 0.75f)]
    [InlineData(CurveWrap.Hold, 1.25f, 2f)]
    [InlineData(CurveWrap.Loop, 1.25f, 0.75f)]
    [InlineData(CurveWrap.PingPong, 1.25f, 1f)]
    public void ACurveIsCubicHoldsBeforeAStepAndWraps(CurveWrap wrap, float time, float value)
    {
        var curve = new Curve(new(1f, 2f), new(0f, 0f, 4f, 4f), new(0.5f, 1f, 0f, float.PositiveInfinity)) { PostWrap = wrap };

        Assert.Equal(value, curve.Evaluate(time), 1e-5f);
    }

    [Fact]
    public void ChangingCopiedKeysLeavesTheCurveAlone()
    {
        Curve curve = Curve.Linear(0f, 0f, 2f, 4f);
        CurveKey[] keys = curve.CopyKeys();
        var other = new Curve(keys);

        keys[1].Value = 9f;

        Assert.Equal((2f, 2f), (curve.Evaluate(1f), other.Evaluate(1f)));
    }

    [Fact]
    public void InterpolationsKeepToTheirEndsUnlessUnclamped()
    {
        Quaternion quarter = Rotations.Euler(0f, 90f, 0f);

        Assert.Equal((4f, 6f), (Maths.Lerp(2f, 4f, 2f), Maths.LerpUnclamped(2f, 4f, 2f)));
        Assert.Equal((1f, 0f), (Maths.InverseLerp(2f, 4f, 9f), Maths.InverseLerp(3f, 3f, 9f)));
        Assert.Equal((3f, 1f), (Maths.MoveTowards(2f, 3f, 5f), Maths.MoveTowards(2f, -3f, 1f)));
        Near.Equal(new Vector3(1f, 0f, 1f).Normalised() * 2f, Maths.Slerp(Vector3.UnitZ, Vector3.UnitX * 3f, 0.5f));
        Assert.Equal(90f, Rotations.Angle(Quaternion.Identity, Rotations.Slerp(Quaternion.Identity, quarter, 1.5f)), 0.01f);
        Assert.Equal(135f, Rotations.Angle(Quaternion.Identity, Rotations.SlerpUnclamped(Quaternion.Identity, quarter, 1.5f)), 0.01f);
        Assert.Equal(45f, Rotations.Lerp(Quaternion.Identity, -quarter, 0.5f).ToEuler().Y, 0.01f);
    }

    [Fact]
    public void SmoothingAKeyTakesTheMeanOfItsSlopes()
    {
        var curve = new Curve(new(0f, 0f), new(1f, 2f), new(3f, 0f));
        for (int i = 0; i < curve.Length; i++)
        {
            curve.SmoothTangents(i);
        }

        Assert.Equal([2f, 0.5f, -1f], curve.CopyKeys().Select(key => key.OutTangent));
    }

    [Fact]
    public void WholeDrawsNeverReachTheirUpperEnd()
    {
        Assert.Equal([0, 1, 2], Enumerable.Range(0, 100_000).Select(_ => Chance.Range(0, 3)).Distinct().Order());

        World.Doors.Random = new AlwaysOne();
        Assert.Equal((2, 4, 3f), (Chance.Range(0, 3), Chance.Range(4, 4), Chance.Range(0f, 3f)));
    }

    private sealed class AlwaysOne : IRandomSource
    {
        public double Next() => 1.0;

        public void Seed(int seed)
        {
        }
    }
}
