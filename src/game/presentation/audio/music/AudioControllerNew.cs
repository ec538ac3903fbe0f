namespace Zimbler.Presentation;

/// <summary>Plays the music and the ambience, each with cross-fades, and holds the two volumes that the player sets.</summary>
public sealed class AudioControllerNew : Singleton<AudioControllerNew>
{
    /// <summary>Seconds before new music or ambience begins.</summary>
    public const float PLAY_DELAY = 0.5f;

    private const int PoolSize = 8;

    private readonly Stack<AudioSource> m_AudioSourcePool = new(PoolSize);

    [Authored] private AudioMixer? m_AudioMixer;
    [Authored] private AudioMixerGroup? m_MixerGroupAmbient;
    [Authored] private float m_FadeTime = 1;

    private SceneObject m_AudioSourceContainer = null!;
    private CrossFader m_Music = null!;
    private CrossFader m_Ambience = null!;

    /// <summary>0 to 1.</summary>
    public float VolumeMusic { get; set => field = ApplyVolume("Ex_Music", value); } = 1;

    /// <summary>0 to 1; ambience and interface count as effects.</summary>
    public float VolumeSfx { get; set => field = ApplyVolume("Ex_Sfx", value); } = 1;

    /// <summary>The ambience that was started last, even if it is fading out. Nothing once it has been stopped.</summary>
    public AmbientClip CurrentAmbientClip => m_Ambience.LastClip;

    /// <summary>Nothing once it has been stopped, or is fading out.</summary>
    public AudioClip? CurrentMusic => m_Music.Playing;

    /// <summary>Without a clip this only fades out what is playing.</summary>
    public void PlayMusic(AmbientClip clip) => m_Music.FadeTo(clip);

    public void PlayMusicNow(AmbientClip clip) => m_Music.CutTo(clip);

    public void StopMusic() => m_Music.Stop();

    public void PlayAmbient(AmbientClip clip) => m_Ambience.FadeTo(clip);

    public void PlayAmbientNow(AmbientClip clip) => m_Ambience.CutTo(clip);

    public void StopAmbient() => m_Ambience.Stop();

    /// <summary>Writes the volumes into the device's save file; saving that is up to the caller.</summary>
    public void SaveSoundVolumes() => (LocalData.VolumeMusic, LocalData.VolumeAmbient) = (VolumeMusic, VolumeSfx);

    public void SetVolumesToSavedValues() => (VolumeMusic, VolumeSfx) = (LocalData.VolumeMusic, LocalData.VolumeAmbient);

    protected override void Initialize()
    {
        m_Music = new CrossFader(this, null);
        m_Ambience = new CrossFader(this, m_MixerGroupAmbient);
        m_AudioSourceContainer = new SceneObject(nameof(AudioControllerNew));
        m_AudioSourceContainer.MakePersistent();
        m_AudioSourceContainer.AddComponent<ControllerUpdater>().m_UpdateCallback = () =>
        {
            m_Music.Step(m_FadeTime);
            m_Ambience.Step(m_FadeTime);
        };

        while (m_AudioSourcePool.Count < PoolSize)
        {
            m_AudioSourcePool.Push(NewSource());
        }

        SetVolumesToSavedValues();
    }

    internal AudioSource TakeSource() => m_AudioSourcePool.TryPop(out AudioSource? source) ? source : NewSource();

    internal void ReturnSource(AudioSource? source)
    {
        if (source != null)
        {
            source.Stop();
            (source.Volume, source.Clip, source.Group) = (0, null, null);
            m_AudioSourcePool.Push(source);
        }
    }

    private AudioSource NewSource()
    {
        AudioSource source = m_AudioSourceContainer.AddComponent<AudioSource>();
        (source.Loop, source.Volume) = (true, 0);
        return source;
    }

    private float ApplyVolume(string parameter, float volume)
    {
        // Straight decibels would leave the lower half of a slider all but silent.
        volume = Maths.Clamp01(volume);
        if (m_AudioMixer != null)
        {
            m_AudioMixer.SetParameter(parameter, Maths.Lerp(AudioMixer.Silence, 0, volume * (2 - volume)));
        }

        return volume;
    }

    /// <summary>A long clip that loops, music as well as ambience, and how to play it.</summary>
    public struct AmbientClip()
    {
        public AudioClip? m_Clip;
        public float m_Volume = 1;
        public float m_Pitch = 1;
        public AudioMixerGroup? m_MixerGroup;

        public readonly bool IsValid => m_Clip != null;
    }
}
