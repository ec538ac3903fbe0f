namespace Zimbler.Presentation;

/// <summary>Plays one of the theme's sounds, on a pooled source unless it names one; or stops that source.</summary>
public sealed class QzSequenceAction_Playsound : QzSequenceAction
{
    public AudioSource? m_AudioSource;
    public string m_SoundClip = "";
    public bool m_Stop;

    public override EngineObject? Receiver { get => m_AudioSource; set => m_AudioSource = value as AudioSource; }

    public override void DoEvent()
    {
        if (m_Stop)
        {
            m_AudioSource?.Stop();
        }
        else
        {
            ThemeManager.Instance.PlaySound(m_SoundClip, m_AudioSource);
        }
    }
}
