namespace Zimbler.Player;

/// <summary>A theme's record of one kind of death: its effect, its camera and how long it lasts.</summary>
public sealed class DeathEffectDetails
{
    public string m_Name = "";
    public ePlayerDeaths m_Type;
    public bool m_HidePlayer;

    /// <summary>Seconds before the game goes on.</summary>
    public float m_DeathClock = 1;

    /// <summary>A message for the collider that killed the hero.</summary>
    public string m_ColliderBroadcast = "";

    public string m_AnimationName = "";
    public string m_CameraBehaviour = "";
    public bool m_ScreenShake;
    public float m_ScreenShakeDelay;
    public float m_ScreenShakeTime = 0.5f;
    public float m_ScreenShakeIntensity = 1;
    public DeathEffectObject m_Effect = new();

    public bool ScreenShake => m_ScreenShake;

    public void InitEffectObjects() => m_Effect.InitEffectObject();

    public void ActivateEffects()
    {
        CameraController? camera = CameraController.Instance;
        if (camera != null && m_CameraBehaviour.Length > 0 && camera.GetBehaviour(m_CameraBehaviour) != null)
        {
            camera.BeginUse(m_CameraBehaviour, true);
        }

        m_Effect.ActivateEffect();
    }

    public void DeactivateEffect() => m_Effect.DeactivateEffect();

    public override string ToString() => $"{m_Name} ({m_Type})";
}
