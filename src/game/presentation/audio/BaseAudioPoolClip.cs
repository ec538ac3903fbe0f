namespace Zimbler.Presentation;

/// <summary>A sound effect as a value inside a component or asset. It remembers the source of its last play.</summary>
public abstract class BaseAudioPoolClip
{
    /// <summary>Used when the caller names no group.</summary>
    public AudioMixerGroup? m_AudioMixerGroup;

    protected AudioSource? m_AudioSource;

    public abstract float Length { get; }

    public bool IsPlaying => m_AudioSource != null && m_AudioSource.IsPlaying;

    /// <summary>The pitch of the last play; setting it bends a running loop.</summary>
    public float Pitch
    {
        get => m_AudioSource == null ? 1 : m_AudioSource.Pitch;
        set
        {
            if (m_AudioSource != null)
            {
                m_AudioSource.Pitch = value;
            }
        }
    }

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
}
