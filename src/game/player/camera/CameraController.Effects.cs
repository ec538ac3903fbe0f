namespace Zimbler.Player;

// Shake, and the pulse of the field of view.
public sealed partial class CameraController
{
    /// <summary>One for each type of level.</summary>
    [Authored] private ShakeDetails[] m_ShakeDetails = [];

    private Vector3 m_ShakeTime;
    private bool m_UseShake;
    private float m_ShakeTimer;
    private float m_ShakeIntensity;
    private float m_FOVPulseTimer;
    private FOVPulseSettings m_FOVPulseSettings;

    public LevelType CameraLevelType { get; set; }

    public Curve Shake => CurrentShake.m_Shake;

    public Vector3 ShakeAmplify => CurrentShake.m_ShakeAmplify;

    public Vector3 TimeAmplify => CurrentShake.m_TimeAmplify;

    public float ShakeFade => CurrentShake.m_ShakeFade;

    private ShakeDetails CurrentShake => m_ShakeDetails[(int)CameraLevelType];

    /// <summary>Ignored while a stronger shake runs.</summary>
    public void DoCameraShake(float time, float intensity)
    {
        if (!m_UseShake || intensity >= m_ShakeIntensity)
        {
            m_UseShake = true;
            m_ShakeTimer = time;
            m_ShakeIntensity = intensity;
        }
    }

    public void StopShake() => m_UseShake = false;

    public void DoCameraFOVPulse(float changeInDegrees, float timeIn, float timeOut)
    {
        m_FOVPulseSettings = new FOVPulseSettings(timeIn, timeOut, changeInDegrees);
        m_FOVPulseTimer = timeIn + timeOut;
    }

    private void UpdateShake(CameraBehaviourBase behaviour)
    {
        if (!m_UseShake || !behaviour.m_AllowShake)
        {
            return;
        }

        m_ShakeTimer = MathF.Max(0f, m_ShakeTimer - Time.DeltaTime);
        m_UseShake = m_ShakeTimer > 0f;
        m_ShakeTime += TimeAmplify * Time.DeltaTime;
        var wave = new Vector3(Shake.Evaluate(m_ShakeTime.X), Shake.Evaluate(m_ShakeTime.Y), Shake.Evaluate(m_ShakeTime.Z));

        // It fades over its last second.
        behaviour.Transform.LocalPosition += wave * ShakeAmplify * (MathF.Min(1f, m_ShakeTimer) * m_ShakeIntensity);
    }

    /// <summary>Answers the degrees that the pulse adds in this frame.</summary>
    private float UpdatePulse()
    {
        if (m_FOVPulseTimer <= 0f)
        {
            return 0f;
        }

        (float timeIn, float timeOut, float change) = m_FOVPulseSettings;
        float swell = m_FOVPulseTimer <= timeOut ? m_FOVPulseTimer / timeOut : (timeIn + timeOut - m_FOVPulseTimer) / timeIn;
        m_FOVPulseTimer -= Time.DeltaTime;
        return change * MathF.Sin(swell * MathF.PI / 2f);
    }

    public readonly record struct FOVPulseSettings(float TimeIn, float TimeOut, float ChangeInDegrees);

    /// <summary>Each axis runs through the same curve at a speed and with a reach of its own.</summary>
    public sealed class ShakeDetails
    {
        public Curve m_Shake = new();
        public Vector3 m_ShakeAmplify;
        public Vector3 m_TimeAmplify;
        public float m_ShakeFade = 1f;
    }
}
