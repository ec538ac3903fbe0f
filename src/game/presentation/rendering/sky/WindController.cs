namespace Zimbler.Presentation;

/// <summary>Tells the shaders how the wind blows: the record that fits the game's wind type, and how far its wave has run.</summary>
public sealed class WindController : SceneSingleton<WindController>
{
    private static readonly ShaderProperty s_WindMod = "QzR_WindMod";
    private static readonly ShaderProperty s_InversePhaseDistance = "QzR_InversePhaseDistance";
    private static readonly ShaderProperty s_PhaseDirection = "QzR_PhaseDirection";
    private static readonly ShaderProperty s_WindStrengthVector = "QzR_WindStrengthVector";
    private static readonly ShaderProperty s_WindBouncePhaseOffset = "QzR_WindBouncePhaseOffset";
    private static readonly ShaderProperty s_WindStrengthBounce = "QzR_WindStrengthBounce";

    [Authored] private List<WindSettings> m_WindSettings = [];

    private WindSettings m_CurrentWindSettings = new();
    private float m_Time;

    /// <summary>Makes the first record the current one.</summary>
    public void ForceWindUpdate()
    {
        if (m_WindSettings.Count == 0)
        {
            Logger.Error("[WindController] There is no wind record.");
            return;
        }

        m_CurrentWindSettings = m_WindSettings[0];
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        ForceWindUpdate();
    }

    protected override void OnLateFrame()
    {
        if (GameController.Instance != null)
        {
            Choose(GameController.Instance.CurrentWindType);
        }

        var wind = m_CurrentWindSettings;
        m_Time = (m_Time + (wind.m_Duration != 0 ? Time.DeltaTime / wind.m_Duration : 0)) % 1;

        var direction = new Vector4(wind.m_WindDirection.Normalised(), 0);
        ShaderGlobals.SetNumber(s_WindMod, m_Time);
        ShaderGlobals.SetNumber(s_InversePhaseDistance, wind.m_PhaseDistance != 0 ? 1 / wind.m_PhaseDistance : 0);
        ShaderGlobals.SetVector(s_PhaseDirection, direction);
        ShaderGlobals.SetVector(s_WindStrengthVector, direction * wind.m_WindStrength);
        ShaderGlobals.SetNumber(s_WindBouncePhaseOffset, wind.m_WindBouncePhaseOffset);
        ShaderGlobals.SetNumber(s_WindStrengthBounce, wind.m_WindStrengthBounce);
    }

    private void Choose(WindType type)
    {
        for (int i = 0; i < m_WindSettings.Count && m_CurrentWindSettings.m_WindType != type; i++)
        {
            if (m_WindSettings[i].m_WindType == type)
            {
                m_CurrentWindSettings = m_WindSettings[i];
            }
        }
    }

    public sealed class WindSettings
    {
        public WindType m_WindType;

        /// <summary>Seconds from one gust to the next; 0 holds the wave still.</summary>
        public float m_Duration;

        /// <summary>Units from one gust to the next.</summary>
        public float m_PhaseDistance;

        /// <summary>Nothing reads it: the waves run the way that the wind blows.</summary>
        public Vector3 m_PhaseDirection;
        public Vector3 m_WindDirection;
        public float m_WindStrength;

        /// <summary>How late after a gust, as a part of the cycle, and how far plants spring back and flutter.</summary>
        public float m_WindBouncePhaseOffset;
        public float m_WindStrengthBounce;
    }
}
