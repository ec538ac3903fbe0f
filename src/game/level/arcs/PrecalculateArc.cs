namespace Zimbler.Level;

/// <summary>
/// The template of a jump. Its curves run from the take-off at time 0 to the landing at time 1, in units of the jump
/// height, and go on falling behind it for a hero who misses. With a height of 0 the curve is in world units instead.
/// </summary>
public sealed class PrecalculateArc
{
    public int m_JumpCount = 1;
    public float m_JumpHeight = 1;
    public float m_JumpDistance = 1;
    public float m_RoundDistance = 1;

    /// <summary>How far the hero still rises on a jump to a row that lies a whole jump height lower.</summary>
    public float m_FallJumpUP = 1;

    public Curve m_Curve = new();
    public Curve m_CameraCurve = new();
    public float m_FallCameraUP = 1;
    public FloatRange m_Activation;
    public float m_Distance = 1;
    public bool m_SmoothTangents;
    public bool m_FallingCamera;

    public float JumpHeight { get => m_JumpHeight; set => m_JumpHeight = value; }

    public float JumpDistance { get => m_JumpDistance; set => m_JumpDistance = value; }

    /// <summary>Whether the camera looks down once the hero descends on this arc.</summary>
    public bool FallingCamera => m_FallingCamera;

    public float Distance => m_Distance;

    public FloatRange Activation => m_Activation;

    /// <summary>The jump to a landing this much above the take-off. Pass an arc to have it refilled without allocating.</summary>
    public CalculatedArc RecalculateJumpArc(float landHeight, CalculatedArc? reuse = null) =>
        Bend(m_Curve, m_FallJumpUP, landHeight, reuse);

    /// <summary>The camera's height over the same jump.</summary>
    public CalculatedArc RecalculateCameraArc(float landHeight, CalculatedArc? reuse = null) =>
        Bend(m_JumpHeight > 0 ? m_CameraCurve : m_Curve, m_FallCameraUP, landHeight, reuse);

    /// <summary>The row that a landing at this distance belongs to.</summary>
    public float RoundDistance(float distance) => Maths.RoundToInt((distance + 1) / m_RoundDistance) * m_RoundDistance;

    private CalculatedArc Bend(Curve curve, float fallUp, float landHeight, CalculatedArc? reuse)
    {
        CalculatedArc arc = reuse ?? new CalculatedArc(curve, m_JumpHeight, m_JumpDistance);
        arc.Set(curve, m_JumpHeight, m_JumpDistance);
        if (m_JumpHeight <= 0 || landHeight == 0)
        {
            return arc;
        }

        Span<CurveKey> keys = stackalloc CurveKey[curve.Length];
        curve.Keys.CopyTo(keys);
        float perUnit = 1 / m_JumpHeight;
        for (int i = 1; i < keys.Length; i++)
        {
            keys[i].Value += perUnit * landHeight;
        }

        if (landHeight < 0 && keys.Length > 1)
        {
            keys[1].Value = perUnit * fallUp + keys[1].Value * (perUnit * (m_JumpHeight - fallUp));
        }

        arc.UseKeys(keys, m_SmoothTangents);
        return arc;
    }
}
