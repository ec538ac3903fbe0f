namespace Zimbler.Level;

/// <summary>One entry of a trigger's list: a target, and the actions whose flags are set, carried out in the order of the fields.</summary>
public sealed class TriggerReceiver
{
    private const string NoClip = "None";

    public bool m_Disabled;
    public SceneObject? m_Receiver;
    public float m_Delay;

    public bool m_Activate;
    public bool m_Enable;

    public bool m_Message;
    public bool m_Broadcast;

    /// <summary>The message goes to the target's parent, if it has one.</summary>
    public bool m_Parent;
    public string m_TriggerName = "";
    public bool m_UseCustomMessage;

    /// <summary>A method to call in place of "DoTrigger".</summary>
    [MessageName] public string m_MessageString = "";

    public bool m_Animation;
    public string m_AnimationClipName = "";
    public string m_AnimationClipNamePlaying = NoClip;
    public eAnimationAction m_AnimationAction;
    public float m_AnimationBlend;

    /// <summary>Where the clip starts, drawn between two fractions of its length.</summary>
    public FloatRange m_AnimationTime;

    public bool m_Sound;
    public string m_SoundClip = "";

    public bool m_AmbientSound;
    public AudioClipAsset? m_AmbientClip;

    public bool m_ScreenShake;
    public float m_ShakeTime;
    public float m_ShakeIntensity;

    public bool m_Camera;
    public string m_CameraName = "";
    public float m_CameraTransitionTime;

    public bool m_ScoreAward;

    public bool IsActivate => m_Activate;

    public bool IsMessage => m_Message;

    public bool IsBroadcast => m_Message;

    public bool IsBroadcast_Message => m_Message && m_MessageString == "";

    public bool IsAnimation => m_Animation;

    public bool IsAnimationBlend => m_Animation && m_AnimationAction == eAnimationAction.Play;

    public bool IsSound => m_Sound;

    public bool IsAmbientSound => m_AmbientSound;

    public bool IsScreenShake => m_ScreenShake;

    public bool IsCamera => m_Camera;

    public void DoTrigger()
    {
        if (m_Disabled)
        {
            return;
        }

        if (m_Receiver != null)
        {
            ActOn(m_Receiver);
        }

        if (IsSound)
        {
            ThemeManager.Instance.PlaySound(m_SoundClip, m_Receiver != null ? m_Receiver.GetComponent<AudioSource>() : null);
        }

        if (IsAmbientSound && m_AmbientClip != null)
        {
            AudioControllerNew.Instance.PlayAmbient(m_AmbientClip.AudioClip);
        }

        if (IsScreenShake && m_ShakeTime > 0 && CameraController.Instance != null)
        {
            CameraController.Instance.DoCameraShake(m_ShakeTime, m_ShakeIntensity);
        }

        if (IsCamera && CameraController.Instance != null)
        {
            CameraController.Instance.BeginUse(m_CameraName, m_CameraTransitionTime);
        }

        if (m_ScoreAward && m_Receiver != null && m_Receiver.GetComponent<ScoreAwarder>() is { } awarder)
        {
            awarder.Award();
        }
    }

    public void ResetTrigger()
    {
        if (!m_Disabled)
        {
            ResetActivation();
        }
    }

    /// <summary>Sets the target to the opposite of what firing makes it, whether it has fired or not.</summary>
    public void ResetActivation()
    {
        if (IsActivate && m_Receiver != null)
        {
            m_Receiver.SetActive(!m_Enable);
        }
    }

    /// <summary>The clips that an author can choose from.</summary>
    public List<string> RestrictAnimationName() =>
        m_Receiver != null && m_Receiver.GetComponentInChildren<ClipPlayer>() is { } player ? [NoClip, .. player.Clips.Select(clip => clip.Name)] : [];

    public override string ToString()
    {
        (bool Applies, string Name)[] actions =
            [(IsMessage, "Broadcast"), (IsActivate, "Activate"), (IsAnimation, "Animation"), (IsSound, "Sound"), (IsAmbientSound, "AmbientSound"), (IsCamera, "Camera")];
        string label = string.Join('-', actions.Where(action => action.Applies).Select(action => action.Name));
        return (m_Disabled ? ">DISABLED< " : "") + label + (label != "" && m_Receiver != null ? $" ({m_Receiver.Name})" : "");
    }

    private void ActOn(SceneObject target)
    {
        if (IsActivate)
        {
            target.SetActive(m_Enable);
        }

        if (IsMessage)
        {
            Tell(m_Parent && target.Transform.Parent is { } parent ? parent.SceneObject : target);
        }

        if (IsAnimation)
        {
            Animate(target.GetComponentInChildren<ClipPlayer>());
        }
    }

    private void Tell(SceneObject hearer)
    {
        (string method, string? argument) = IsBroadcast_Message ? (nameof(DoTrigger), m_TriggerName) : (m_MessageString, null);
        if (m_Broadcast)
        {
            hearer.BroadcastMessage(method, argument);
        }
        else
        {
            hearer.SendMessage(method, argument);
        }
    }

    private void Animate(ClipPlayer? player)
    {
        if (player == null)
        {
            Logger.Error("TriggerReceiver - No Animation found");
            return;
        }

        if (IsAnimationBlend)
        {
            if (player.DefaultClip?.Name == m_AnimationClipName && m_AnimationClipName != NoClip)
            {
                return;
            }

            m_AnimationClipNamePlaying = m_AnimationClipName;
        }

        new QzAnimation(player).Perform(m_AnimationAction, m_AnimationClipName, m_AnimationBlend, Chance.Range(m_AnimationTime));
    }
}
