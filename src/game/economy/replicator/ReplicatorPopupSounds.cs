namespace Zimbler.Economy;

/// <summary>The sounds of the prize wheel's screen.</summary>
public sealed class ReplicatorPopupSounds : Component
{
    /// <summary>In the order of <see cref="eSounds"/>.</summary>
    [Authored] private ClipInfo[] m_Clips = [];

    private readonly List<(AudioSource? Source, AudioClip? Clip)> m_SpinSounds = [];
    private AudioSource? m_TimeToSpinAudioSource;

    public enum eSounds
    {
        SpinActivated,
        SpinLoop,
        ClickLoop,
        TimeToSpinLoop,
    }

    /// <summary>Only the waiting sound loops; the others are as long as a spin needs them.</summary>
    public void PlaySound(eSounds sound)
    {
        if (sound == eSounds.TimeToSpinLoop)
        {
            ChokeTimeToSpin();
            m_TimeToSpinAudioSource = Play(m_Clips[(int)sound], loop: true);
        }
        else
        {
            m_SpinSounds.Add((Play(m_Clips[(int)sound], loop: false), m_Clips[(int)sound].m_Clip));
        }
    }

    /// <summary>Ends what still sounds of a spin. A source that is done may be playing something else by now.</summary>
    public void ChokeSpin()
    {
        m_SpinSounds.FindAll(sound => sound.Source?.Clip == sound.Clip).ForEach(sound => sound.Source?.Stop());
        m_SpinSounds.Clear();
    }

    public void ChokeTimeToSpin()
    {
        m_TimeToSpinAudioSource?.Stop();
        m_TimeToSpinAudioSource = null;
    }

    private static AudioSource? Play(ClipInfo info, bool loop) => LocalData.VolumeAmbient > 0 && AudioPoolManager.Instance != null
        ? AudioPoolManager.Instance.PlayClip(info.m_Clip, info.m_Volume, pitch: 1f, loop, group: info.m_MixerGroup)
        : null;

    public sealed class ClipInfo
    {
        public AudioClip? m_Clip;
        public AudioMixerGroup? m_MixerGroup;
        public float m_Volume = 1f;
    }
}
