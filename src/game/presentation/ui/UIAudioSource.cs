namespace Zimbler.Presentation;

/// <summary>A sound of an interface element, played through the <see cref="UIManager"/>.</summary>
public sealed class UIAudioSource : Component
{
    [Authored]
    private AudioClipBase? m_Clip;

    [Authored]
    private AudioMixerGroup? m_Output;

    [Authored]
    private float m_Volume = 1f;

    [Authored]
    private float m_Pitch = 1f;

    public AudioClipBase? clip { get => m_Clip; set => m_Clip = value; }

    /// <summary>Used when the clip names no group of its own.</summary>
    public AudioMixerGroup? output { get => m_Output; set => m_Output = value; }

    public float volume { get => m_Volume; set => m_Volume = value; }

    /// <summary>1 leaves the clip's own pitch.</summary>
    public float pitch { get => m_Pitch; set => m_Pitch = value; }

    public static void StopAllAudio()
    {
        if (UIManager.Instance == null)
        {
            Logger.Error("UIAudioSource: Tried to stop all UIAudioSource clip managed by the UIManager "
                + "but no instance of UIManager can be found.");
            return;
        }

        UIManager.Instance.StopAllAudio();
    }

    /// <summary>Nothing to do: each play reads the settings anew.</summary>
    public void UpdateSettings()
    {
    }

    [Callable]
    public void Play()
    {
        // The popups of the loading screen may show before there is a manager; that screen has a source of its own.
        UIManager? manager = UIManager.Instance;
        AudioSource? ownSource = manager == null ? GetComponentInParent<AudioSource>() : null;
        if (manager == null && ownSource == null)
        {
            Logger.Error("UIAudioSource: Tried to play a AudioClip clip through the UIManager "
                + "but no instance of UIManager can be found.");
            return;
        }

        if (m_Clip == null)
        {
            Logger.Error("UIAudioSource: Cannot play null audio clip.");
            return;
        }

        Clip value = m_Clip.clip;
        if (value.audioClip == null)
        {
            Logger.Error("UIAudioSource: Clip contains a null audio clip.");
            return;
        }

        AudioMixerGroup? group = value.mixer != null ? value.mixer : m_Output;
        (float loudness, float rate) = (m_Volume * value.volume, value.pitch + m_Pitch - 1f);
        if (ownSource != null)
        {
            ownSource.Clip = value.audioClip;
            ownSource.Group = group;
            ownSource.Volume = loudness;
            ownSource.Pitch = rate;
            ownSource.Play();
            return;
        }

        manager!.StartRoutine(manager.PlayAudioClip(value.audioClip, group, loudness, rate));
    }
}
