namespace Zimbler.Presentation;

/// <summary>The speed at which a stretch of a timeline plays.</summary>
public sealed class TimeControlBehaviour
{
    public float m_TargetSpeed;
    public float m_DecaySpeed;
    public float m_DecayDelayTime;
    public float m_CompleteThreshold = 0.75f;
    public float m_CurrentSpeed = 0.4f;

    /// <summary>Whether a press began in this frame.</summary>
    public bool CheckInput() => Input.WentDown(Key.MouseLeft);

    /// <summary>One frame of the fall from the target speed to the decay speed, which takes the decay time in all.</summary>
    public float DecaySpeed()
    {
        float fallen = m_DecayDelayTime > 0 ? m_CurrentSpeed - ((m_TargetSpeed - m_DecaySpeed) * Time.DeltaTime / m_DecayDelayTime) : m_DecaySpeed;
        return m_CurrentSpeed = Maths.Clamp(fallen, m_DecaySpeed, m_TargetSpeed);
    }
}
