namespace Zimbler.Presentation;

/// <summary>A sound effect as a value inside a component or asset. It remembers its last play, and controls only that.</summary>
public abstract class BaseAudioPoolClip
{
    /// <summary>Used when the caller names no group.</summary>
    public AudioMixerGroup? m_AudioMixerGroup;

    private AudioSource? m_AudioSource;
    private int m_PlayNumber;

    public abstract float Length { get; }

    public bool IsPlaying => HoldsSource && m_AudioSource!.IsPlaying;

    /// <summary>The pitch of the last play; setting it bends a running loop.</summary>
    public float Pitch
    {
        get => HoldsSource ? m_AudioSource!.Pitch : 1;
        set
        {
            if (HoldsSource)
            {
                m_AudioSource!.Pitch = value;
            }
        }
    }

    /// <summary>False once the source has gone on to another sound.</summary>
    private bool HoldsSource => m_AudioSource != null && m_AudioSource.PlayCount == m_PlayNumber;

    /// <summary>Plays on the given source or a pooled one, and answers it; nothing when the sound is dropped.</summary>
    public abstract AudioSource? PlayClip(AudioSource? source = null, AudioMixerGroup? group = null);

    public abstract void PlayClipTimed(float delay, AudioSource? source = null, AudioMixerGroup? group = null);

    public void Stop()
    {
        if (IsPlaying)
        {
            m_AudioSource!.Stop();
        }
    }

    protected AudioMixerGroup? GroupOrOwn(AudioMixerGroup? group) => group != null ? group : m_AudioMixerGroup;

    /// <summary>Claims the play that the source has just begun or, if that is delayed, its next one.</summary>
    protected AudioSource? Remember(AudioSource? source, bool delayed = false)
    {
        m_PlayNumber = source == null ? 0 : source.PlayCount + (delayed ? 1 : 0);
        return m_AudioSource = source;
    }
}
