/*
 * Runs operations of FxMath on random inputs and measures how far each result, turned back into a
 * float, lies from the floating-point one. Raising execute makes OnFrame pass every entry of
 * s_Suite to Run, which collects the trials of that entry and logs their statistics. The test
 * methods choose input ranges and tolerances, and the Try helpers convert the inputs and build the
 * Trial. Inputs come from Chance, so a run also advances the world's random source.
 */
namespace Zimbler.DevTools;

/// <summary>Compares the fixed-point maths with floating point on random numbers, and logs a line for each operation.</summary>
public sealed class FxMathTest : Component
{
    private const int Many = 1000;
    private const float Most = FxMath.MaxValueFloat;
    /// <summary>
    /// Bounds both factors in TestMul, which keeps their product within about 524,286 either way.
    /// </summary>
    private const float RootOfMost = 724.076f;
    /// <summary>
    /// Three times pi, so that sine and cosine are also tried beyond a full turn on both sides of
    /// zero.
    /// </summary>
    private const float ThreeHalfTurns = 9.424778f;

    // Some runs of "Div" fail by their nature: the quotient does not fit.
    private static readonly TestInstance[] s_Suite =
    [
        new(TestFloatConversion, Many), new(TestFloatMinValue, 1), new(TestFloatMaxValue, 1), new(TestMul, Many), new(TestDiv, Many), new(TestSqrt, Many),
        new(TestSin, Many), new(TestCos, Many), new(TestAsin, Many), new(TestAtan, Many), new(TestAtan2, Many),
    ];

    /// <summary>Raised, it has the suite run once.</summary>
    public bool execute;

    private delegate Trial TestAction();

    public static void LogTestResult(string name, int fails, int cycles, float totalError, float minError, float maxError) => Logger.Info(
        $"{(fails > 0 ? "FAILED" : "Passed")} Test '{name}'  Failure rate: {fails}/{cycles} average error: {totalError / cycles} "
        + $"minError: {minError} maxError: {maxError} errorRange: {maxError - minError} total error: {totalError}");

    public static void LogTestFail(string name, int cycles, int run, float error) => Logger.Info($"Test '{name}' {run}/{cycles} failed by: {error}");

    protected override void OnFrame()
    {
        if (execute)
        {
            // Lowered before the run, so that an exception in a test does not start the suite
            // again on the next frame.
            execute = false;
            Array.ForEach(s_Suite, Run);
        }
    }

    /// <summary>
    /// Needs at least one cycle: the name is read from the last trial, and Min and Max throw on an
    /// empty array.
    /// </summary>
    private static void Run(TestInstance test)
    {
        // Collected into an array so that each test is drawn once and all the figures below
        // describe the same trials.
        Trial[] trials = [.. Enumerable.Range(0, test.cycles).Select(_ => test.action())];
        float[] errors = [.. trials.Select(trial => trial.Error)];
        LogTestResult(trials[^1].Name, trials.Count(trial => trial.Error > trial.Tolerance), test.cycles, errors.Sum(), errors.Min(), errors.Max());
    }

    private static float Within(float reach) => Chance.Range(-reach, reach);

    /// <summary>
    /// The exact function gets the float itself and the tried one its fixed-point form, so rounding
    /// in the conversion counts towards the error.
    /// </summary>
    private static Trial Try(string name, float tolerance, float x, Func<float, float> exact, Func<int, int> tried) =>
        new(name, exact(x), tolerance, tried(FxMath.ToFixed(x)));

    private static Trial Try(string name, float tolerance, float a, float b, Func<float, float, float> exact, Func<int, int, int> tried) =>
        new(name, exact(a, b), tolerance, tried(FxMath.ToFixed(a), FxMath.ToFixed(b)));

    /// <summary>
    /// No operation lies between: Trial.Error turns the number back, which makes this a test of the
    /// round trip.
    /// </summary>
    private static Trial TryConversion(string name, float value) => new(name, value, 0.0002f, FxMath.ToFixed(value));

    private static Trial TestFloatConversion() => TryConversion("FloatConversion", Within(Most));

    private static Trial TestFloatMinValue() => TryConversion("MinValueFloat", -Most);

    private static Trial TestFloatMaxValue() => TryConversion("MaxValueFloat", Most);

    private static Trial TestMul() => Try("Mul", 0.2f, Within(RootOfMost), Within(RootOfMost), (a, b) => a * b, FxMath.Mul);

    private static Trial TestDiv() => Try("Div", 0.2f, Within(Most), Within(Most), (a, b) => a / b, FxMath.Div);

    private static Trial TestSqrt() => Try("Sqrt", 0.02f, Chance.Range(0f, Most), MathF.Sqrt, FxMath.Sqrt);

    private static Trial TestSin() => Try("Sin", 0.15f, Within(ThreeHalfTurns), MathF.Sin, FxMath.Sin);

    private static Trial TestCos() => Try("Cos", 0.15f, Within(ThreeHalfTurns), MathF.Cos, FxMath.Cos);

    private static Trial TestAsin() => Try("Asin", 0.1f, Within(1f), MathF.Asin, FxMath.Asin);

    private static Trial TestAtan() => Try("Atan", 0.1f, Within(1f), MathF.Atan, FxMath.Atan);

    /// <summary>
    /// Inputs are drawn as x, then y, but both Atan2 functions take y first, so both lambdas swap
    /// them.
    /// </summary>
    private static Trial TestAtan2() => Try("Atan2", 0.1f, Within(Most), Within(Most), (x, y) => MathF.Atan2(y, x), (x, y) => FxMath.Atan2(y, x));

    private readonly record struct Trial(string Name, float Target, float Tolerance, int Result)
    {
        /// <summary>
        /// A target outside the range is compared as the nearest end: twice Most counts as Most.
        /// </summary>
        public float Error => MathF.Abs(FxMath.ToFloat(Result) - Maths.Clamp(Target, -Most, Most));
    }

    private readonly record struct TestInstance(TestAction action, int cycles);
}
