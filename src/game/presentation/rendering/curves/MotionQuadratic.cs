/*
 * Evaluates a quadratic ease and its slope from two coefficients that sum to 1, so Get(1) is 1.
 */
namespace Zimbler.Presentation;

/// <summary>Starts at the given velocity and accelerates evenly.</summary>
public sealed class MotionQuadratic(float initialVelocity) : Motion
{
    private readonly float m_A = 1 - initialVelocity;
    private readonly float m_B = initialVelocity;

    public override float Get(float t)
    {
        t = Maths.Clamp01(t);
        return ((m_A * t) + m_B) * t;
    }

    /// <summary>
    /// An initial velocity of 0.5 ends at 1.5.
    /// </summary>
    public override float GetVelocity(float t) => (2 * m_A * Maths.Clamp01(t)) + m_B;
}
