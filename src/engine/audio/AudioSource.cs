namespace Engine;

/// <summary>Plays a clip, and any number of one-shots over it. Switched off, it is stopped.</summary>
public sealed class AudioSource : Component
{
    public AudioClip? Clip;
    public AudioMixerGroup? Group;

    /// <summary>The playback rate. At 0 or less the sound stands still and counts as playing.</summary>
    public float Pitch = 1;

    public bool Loop;
    public bool Mute;

    /// <summary>-1 is left, 1 is right.</summary>
    public float Pan;

    public bool PlayOnEnable;
    public bool IgnoreListenerVolume;

    /// <summary>How far from the listener the sound has faded to nothing; 0 is heard everywhere alike.</summary>
    public float Distance;

    [Authored]
    public float Volume { get; set => field = Maths.Clamp01(value); } = 1;

    public bool IsPaused { get; private set; }

    /// <summary>How often a clip was started on it, one-shots aside: whoever shares a source tells their own play by it.</summary>
    public int PlayCount { get; private set; }

    /// <summary>True from the call that plays, also while a scheduled start is still to come.</summary>
    public bool IsPlaying => this != null && !IsPaused && Audio.HasVoice(this);

    internal float Gain
    {
        get
        {
            if (Mute || this == null)
            {
                return 0;
            }

            float gain = Volume * (Group == null ? 1 : Group.Gain) * (IgnoreListenerVolume ? 1 : AudioListener.Volume);
            AudioListener? listener = AudioListener.Current;
            if (Distance > 0 && listener != null)
            {
                gain *= Maths.Clamp01(1 - (Vector3.Distance(Transform.Position, listener.Transform.Position) / Distance));
            }

            return gain;
        }
    }

    /// <summary>Starts the clip from its beginning.</summary>
    public void Play() => PlayDelayed(0);

    /// <summary>For content, where "Play" is the name of many things.</summary>
    [Callable]
    public void PlayFromStart() => Play();

    public void PlayDelayed(float seconds) => PlayScheduled(Audio.Now + seconds);

    /// <summary>Starts the clip at a time of <see cref="Audio.Now"/>'s clock; at once if that time has passed.</summary>
    public void PlayScheduled(double time)
    {
        PlayCount++;
        Audio.End(this, oneShotsToo: false);
        Begin(Clip, time, 1, isOneShot: false);
    }

    public void PlayOneShot(AudioClip? clip, float volumeScale = 1) => Begin(clip, Audio.Now, volumeScale, isOneShot: true);

    public void Stop()
    {
        Audio.End(this, oneShotsToo: true);
        IsPaused = false;
    }

    public void Pause() => IsPaused = Audio.HasVoice(this);

    public void Resume() => IsPaused = false;

    protected override void OnEnable()
    {
        if (PlayOnEnable)
        {
            Play();
        }
    }

    protected override void OnDisable() => Stop();

    private void Begin(AudioClip? clip, double time, float volumeScale, bool isOneShot)
    {
        IsPaused = false;
        if (clip != null && IsActiveAndEnabled)
        {
            Audio.Begin(this, clip, Math.Max(time, Audio.Now), volumeScale, isOneShot);
        }
    }
}
