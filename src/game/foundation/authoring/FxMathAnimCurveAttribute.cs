/*
 * Adds only its own type to the base, so that fixed-point curves can be told from plain integer
 * ones; the constructors hand their arguments on.
 */
namespace Zimbler.Foundation;

/// <summary>Marks an integer curve whose keys are fixed-point numbers.</summary>
public sealed class FxMathAnimCurveAttribute : IntegerAnimCurveAttribute
{
    public FxMathAnimCurveAttribute(float r, float g, float b) : base(r, g, b)
    {
    }

    /// <summary>
    /// Without a colour the base takes (0, 1, 0), which is green.
    /// </summary>
    public FxMathAnimCurveAttribute(float timeMin, float timeMax, float valueMin, float valueMax)
        : base(timeMin, timeMax, valueMin, valueMax)
    {
    }

    public FxMathAnimCurveAttribute(float r, float g, float b, float timeMin, float timeMax, float valueMin, float valueMax)
        : base(r, g, b, timeMin, timeMax, valueMin, valueMax)
    {
    }
}
