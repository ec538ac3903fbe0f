/*
 * Pins the exact integer results of fixed-point maths in which 4096 stands for one. The expected
 * numbers include the coarse steps and offsets of the trigonometric functions, so a more accurate
 * routine would fail here too.
 */
namespace Tests;

public sealed class FxMathTests
{
    /// <summary>
    /// 0.1 scales to 409.6 and becomes 410; 1.5 and 2.5 units both become 2. Values too large end
    /// at int.MaxValue.
    /// </summary>
    [Theory]
    [InlineData(0.5f / 4096, 0)]
    [InlineData(1.5f / 4096, 2)]
    [InlineData(2.5f / 4096, 2)]
    [InlineData(-1.5f / 4096, -2)]
    [InlineData(0.1f, 410)]
    [InlineData(524287f, 2147479552)]
    [InlineData(1e9f, int.MaxValue)]
    [InlineData(float.NaN, 0)]
    public void Conversion_rounds_halves_to_even(float value, int fx) => Assert.Equal(fx, FxMath.ToFixed(value));

    [Fact]
    public void Products_floor_and_quotients_truncate()
    {
        // -4097 is just below minus one and floors to -2, while -1365.33 is cut to -1365. Division
        // by zero gives 0.
        Assert.Equal([-2, -1, -1365, 0], [FxMath.ToInt(-4097), FxMath.Mul(-1, 1), FxMath.Div(-4096, 12288), FxMath.Div(5, 0)]);
        // The thousandths are added upwards even to a negative whole part: -3 and 500 make -2.5.
        Assert.Equal([14336, -10240], [FxMath.FromParts(3, 500), FxMath.FromParts(-3, 500)]);
        Assert.Equal([12867, 737280, -737281], [FxMath.DegToRadians(737280), FxMath.RadToDegrees(12868), FxMath.RadToDegrees(-12868)]);
        Assert.Equal([4096, 8192, 40960, 129526], new[] { 4096, 16384, 409600, 4096000 }.Select(a => FxMath.Sqrt(a)));
        Assert.Throws<ArithmeticException>(() => FxMath.Sqrt(-1));
    }

    [Fact]
    public void The_sine_is_coarse_in_exactly_the_known_way()
    {
        int[] angles = [0, 40, 41, 81, 82, 1000, 6434, 12868, 19302, 25735, 25736, 25737, -1];
        // A quarter turn (6434) gives 4080 instead of 4096, and the wave repeats after 25737
        // units, so -1 and 25736 agree.
        Assert.Equal([0, 0, 35, 35, 0, 781, 4080, 214, -4095, -357, -357, 0, -357], angles.Select(FxMath.Sin));
        Assert.Equal((4080, 0), (FxMath.Cos(0), FxMath.Tan(0)));
        // Covers three turns on either side of zero.
        Assert.InRange(Enumerable.Range(-77208, 154416).Max(i => Math.Abs(FxMath.Sin(i) / 4096.0 - Math.Sin(i / 4096.0))), 0, 0.115);
    }

    [Fact]
    public void Inverse_functions_give_the_known_values()
    {
        Assert.Equal([1, 2146, 6434, -6434], new[] { 0, 2048, 4096, -4096 }.Select(FxMath.Asin));
        Assert.StartsWith("Bad Asin Input:", Assert.Throws<ArithmeticException>(() => FxMath.Asin(-4097)).Message);
        Assert.Equal([3218, 0, 6434, -6434], [FxMath.Atan(4096), FxMath.Atan2(0, 0), FxMath.Atan2(4096, 0), FxMath.Atan2(-4096, 0)]);
        // The int.MaxValue case would show an overflow in the ratio.
        Assert.Equal([9650, -9650, 6434], [FxMath.Atan2(1, -1), FxMath.Atan2(-1, -1), FxMath.Atan2(int.MaxValue, 1)]);
    }
}
