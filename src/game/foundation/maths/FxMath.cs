namespace Zimbler.Foundation;

/// <summary>Fixed-point arithmetic on plain integers that hold a value times 4096. Results beyond 32 bits wrap.</summary>
public static partial class FxMath
{
    public const int SHIFT = 12;
    public const int One = 1 << SHIFT;
    public const int Two = One * 2;
    public const int Half = One / 2;
    public const int Quarter = One / 4;
    public const int Eighth = One / 8;
    public const int Zero = 0;
    public const int MaxValueFx = 2147479551;
    public const int MinValueFx = -2147479552;
    public const float MaxValueFloat = 524287f;
    public const float MinValueFloat = -524287f;

    public static float ToFloat(int fx) => (float)((double)fx / One);

    public static int ToInt(int fx) => fx >> SHIFT;

    /// <summary>Rounds halves to even and saturates; not-a-number gives 0.</summary>
    public static int ToFixed(float value) => double.ConvertToInteger<int>(Math.Round((double)value * One));

    /// <summary>A whole part plus thousandths, which are added whatever the sign of the whole part.</summary>
    public static int FromParts(int preDecimal, int postDecimal) => ToFixed(preDecimal) + ToFixed(postDecimal) / 1000;

    public static int Mul(int a, int b) => (int)(((long)a * b) >> SHIFT);

    /// <summary>Dividing by 0 gives 0.</summary>
    public static int Div(int a, int divisor) => divisor == 0 ? 0 : (int)(((long)a << SHIFT) / divisor);

    public static int Sqrt(int a) => Sqrt(a, a <= 100 * One ? 8 : a <= 1000 * One ? 12 : 16);

    public static int Sqrt(int a, int numberOfIterations)
    {
        if (a <= 0)
        {
            return a == 0 ? 0 : throw new ArithmeticException("Input Error - less than zero");
        }

        int root = (a + One) >> 1;
        for (int i = 0; i < numberOfIterations; i++)
        {
            root = (Div(a, root) + root) >> 1;
        }

        return root;
    }
}
