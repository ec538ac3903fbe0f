/*
 * Evaluates a cubic ease and its slope from three coefficients fixed at construction.
 */
namespace Zimbler.Presentation;

/// <summary>Starts and ends at the given velocity.</summary>
public sealed class MotionCubic(float initialVelocity) : Motion
{
    /// <summary>
    /// The coefficients sum to 1, so Get(1) is 1; velocity 0 gives -2, 3, 0 and Get(0.5) = 0.5.
    /// </summary>
    private readonly float m_A = (2 * initialVelocity) - 2;
    private readonly float m_B = 3 - (3 * initialVelocity);
    private readonly float m_C = initialVelocity;

    public override float Get(float t)
    {
        t = Maths.Clamp01(t);
        return ((((m_A * t) + m_B) * t) + m_C) * t;
    }

    public override float GetVelocity(float t)
    {
        t = Maths.Clamp01(t);
        return (((3 * m_A * t) + (2 * m_B)) * t) + m_C;
    }
}
