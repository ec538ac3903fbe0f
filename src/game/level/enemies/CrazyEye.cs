/*
 * Turns an object in quick random darts about the rotation it had when created. NewTarget draws an
 * end rotation and a duration, and OnFrame turns towards it and asks for another once the duration
 * is over. OnCreate has to store the resting rotation before OnEnable draws the first target.
 */
namespace Zimbler.Level;

/// <summary>An eye that darts about.</summary>
public sealed class CrazyEye : Component
{
    private const float DartSeconds = 0.2f;

    public float m_AngleRange = 60;
    public float m_MinTime = 0.25f;
    public float m_MaxTime = 0.6f;
    public bool m_X = true;
    public bool m_Y = true;
    public bool m_Z;

    private Quaternion m_InitialRotation;
    private float m_Time;
    private float m_Duration;
    private Quaternion m_StartRotation;
    private Quaternion m_EndRotation;

    public void NewTarget()
    {
        float Angle(bool turns) => turns ? Chance.Range(-m_AngleRange, m_AngleRange) : 0f;
        m_StartRotation = Transform.LocalRotation;
        // Measured from the resting rotation, not the current one, so that the darts don't add up.
        m_EndRotation = m_InitialRotation * Rotations.Euler(Angle(m_X), Angle(m_Y), Angle(m_Z));
        (m_Time, m_Duration) = (0f, Chance.Range(m_MinTime, m_MaxTime));
    }

    protected override void OnCreate() => m_InitialRotation = Transform.LocalRotation;

    protected override void OnEnable() => NewTarget();

    protected override void OnFrame()
    {
        // At 0.1 seconds the fraction is 0.5; a duration under 0.2 would cut the dart short.
        Transform.LocalRotation = Rotations.Lerp(m_StartRotation, m_EndRotation, m_Time / DartSeconds);
        m_Time += Time.DeltaTime;
        if (m_Time >= m_Duration)
        {
            NewTarget();
        }
    }
}
