/*
 * Does trigonometry on integers that hold radians or ratios times 4096. Sin reads a table of whole
 * degrees, and Cos and Tan are built on it. Asin is a polynomial; Atan turns a slope into a sine
 * for it, and Atan2 adds the choice of quadrant.
 */
namespace Zimbler.Foundation;

public static partial class FxMath
{
    public const int RadToDeg = 234683;
    public const int PI = 12868;
    public const int PI_Half = PI / 2;
    public const int PI_2 = PI * 2;
    public const int PI_OneDotHalf = PI + PI_Half;

    private const int DegreesPerTenthOfRadian = 23468;

    // Whole degrees from 0 to 90. A few entries are one off the true value; the self-test expects them so.
    private static ReadOnlySpan<int> SIN_TABLE =>
    [
        0, 71, 142, 214, 285, 357, 428, 499, 570, 641, 711, 781, 851, 921, 990,
        1060, 1128, 1197, 1265, 1333, 1400, 1468, 1534, 1600, 1665, 1730, 1795, 1859, 1922, 1985,
        2048, 2109, 2170, 2230, 2290, 2349, 2407, 2464, 2521, 2577, 2632, 2686, 2740, 2793, 2845,
        2896, 2946, 2995, 3043, 3091, 3137, 3183, 3227, 3271, 3313, 3355, 3395, 3434, 3473, 3510,
        3547, 3582, 3616, 3649, 3681, 3712, 3741, 3770, 3797, 3823, 3849, 3872, 3895, 3917, 3937,
        3956, 3974, 3991, 4006, 4020, 4033, 4045, 4056, 4065, 4073, 4080, 4086, 4090, 4093, 4095,
        4096,
    ];

    /// <summary>
    /// The quotient is cut: 90 degrees, 368640, gives 6433, one below PI_Half.
    /// </summary>
    public static int DegToRadians(int degreesFx) => Div(degreesFx, RadToDeg);

    public static int RadToDegrees(int radiansFx) => Mul(radiansFx, RadToDeg);

    /// <summary>Coarse: the angle is cut to tenths of a radian, so the result is within 0.115 of the true sine.</summary>
    public static int Sin(int i)
    {
        // Wrapping keeps the degrees within the four quadrants below and the products inside 32
        // bits.
        if (i is < 0 or > PI_2)
        {
            i = MathUtils.WrapInt(i, PI_2);
        }

        int degrees = Mul(ToInt(i * 10), DegreesPerTenthOfRadian);
        int tenths = i % PI_Half == 0 ? 0 : Mul(ToInt(i * 100), DegreesPerTenthOfRadian);
        // Each quadrant is mirrored onto 0 to 90: 2 radians, 8192, makes 114 degrees, reads entry
        // 66 and gives 3741.
        return degrees switch
        {
            <= 90 => SinLookup(degrees, tenths),
            <= 180 => SinLookup(180 - degrees, tenths),
            <= 270 => -SinLookup(degrees - 180, tenths),
            _ => -SinLookup(360 - degrees, tenths),
        };
    }

    public static int Cos(int i) => Sin(i + PI_Half);

    /// <summary>
    /// Div answers 0 for a zero divisor, so a zero cosine is caught first.
    /// </summary>
    public static int Tan(int i) => Cos(i) == 0 ? MinValueFx : Div(Sin(i), Cos(i));

    public static int Asin(int sine)
    {
        // Widened first, as Math.Abs throws on the lowest int.
        long a = Math.Abs((long)sine);
        if (a > One)
        {
            throw new ArithmeticException($"Bad Asin Input:{(float)a / One}");
        }

        // The added constants carry 24 fractional bits, like the product t * a, and each shift
        // returns to 12.
        long t = (35 * a - 599880) >> SHIFT;
        t = (t * a + 1420468) >> SHIFT;
        t = (t * a - 3592413) >> SHIFT;
        t = (t * a + 26353447) >> SHIFT;
        int angle = PI_Half - Mul(Sqrt(One - (int)a), (int)t);
        return sine < 0 ? -angle : angle;
    }

    public static int Atan(int tangent)
    {
        // Beyond this the square leaves 32 bits, and the angle is a right one to within the precision anyway.
        const int Steepest = 2965817;
        // Asin throws beyond One, hence the clamp. A tangent of One gives the sine 2896 and the
        // angle 3218.
        return tangent is > Steepest or < -Steepest
            ? Math.Sign(tangent) * PI_Half
            : Asin(Math.Clamp(Div(tangent, Sqrt(Mul(tangent, tangent) + One)), -One, One));
    }

    public static int Atan2(int y, int x)
    {
        if (x == 0)
        {
            return Math.Sign(y) * PI_Half;
        }

        // Clamped while still long, so that the cast cannot wrap and Math.Abs below cannot
        // overflow.
        int slope = (int)Math.Clamp(((long)y << SHIFT) / x, MinValueFx, MaxValueFx);
        if (x > 0)
        {
            return Atan(slope);
        }

        // For y = One and x = -One this is 12868 - 3218 = 9650.
        int angle = PI - Atan(Math.Abs(slope));
        return y < 0 ? -angle : angle;
    }

    private static int SinLookup(int degrees, int tenths) => degrees > 89 || tenths is < 1 or > 9
        ? SIN_TABLE[degrees]
        : SIN_TABLE[degrees] + Mul((SIN_TABLE[degrees + 1] - SIN_TABLE[degrees]) * One / 10, tenths);
}
