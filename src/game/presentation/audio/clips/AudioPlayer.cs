/*
 * Takes a sound from a clip asset, puts it on an audio source and plays it, adjusted by the
 * player's own volume and pitch. Play goes through PlayDelayed, which calls SetClip first, so each
 * play asks the asset anew. The result stays in m_Applied, so that a later change of volume or
 * pitch combines with it without another request.
 */
namespace Zimbler.Presentation;

/// <summary>Plays a clip asset on a source, with a volume and a pitch of its own on top of the clip's.</summary>
public sealed class AudioPlayer : Component
{
    [Authored] private AudioSource? m_AudioSource;
    [Authored] private AudioClipBase? m_AudioClip;
    [Authored] private bool m_PlayOnCreation;
    [Authored] private float m_Volume = 1;
    [Authored] private float m_Pitch = 1;

    private Clip m_Applied = Clip.Empty;

    public float volume
    {
        get => m_Volume;
        set
        {
            m_Volume = value;
            // Volumes multiply: 0.5 here with a clip of 0.8 gives the source 0.4.
            m_AudioSource?.Volume = value * m_Applied.volume;
        }
    }

    public float pitch
    {
        get => m_Pitch;
        set
        {
            m_Pitch = value;
            // Pitches add around 1: 1.2 here with a clip of 0.9 gives 1.1.
            m_AudioSource?.Pitch = m_Applied.PitchWith(value);
        }
    }

    [Callable]
    public void Play() => PlayDelayed(0);

    [Callable]
    public void PlayDelayed(float seconds)
    {
        SetClip();
        if (m_AudioSource != null && m_AudioSource.Clip != null)
        {
            m_AudioSource.PlayDelayed(seconds);
        }
    }

    [Callable]
    public void Pause() => m_AudioSource?.Pause();

    [Callable]
    public void UnPause() => m_AudioSource?.Resume();

    [Callable]
    public void Stop() => m_AudioSource?.Stop();

    /// <summary>Asks the asset for its next clip and gives that to the source.</summary>
    public void SetClip()
    {
        if (m_AudioSource == null)
        {
            return;
        }

        if (m_AudioClip == null)
        {
            Logger.Error("AudioSource2D: Could not play as no audio clip is set.", this);
            return;
        }

        // Must be stored before the volume and pitch setters run below, since both read m_Applied.
        m_Applied = m_AudioClip.clip;
        (m_AudioSource.Clip, m_AudioSource.Group) = (m_Applied.audioClip, m_Applied.mixer);
        (volume, pitch) = (m_Volume, m_Pitch);
    }

    protected override void OnCreate()
    {
        if (m_PlayOnCreation)
        {
            Play();
        }
    }
}
