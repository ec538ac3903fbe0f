/*
 * Holds the settings of one clip and hands the playing to AudioPoolManager. A positive m_Delay
 * puts the play on the pool's timed list; otherwise it starts at once and Remember claims it, so
 * that the base class can stop it or bend its pitch.
 */
namespace Zimbler.Presentation;

/// <summary>One clip with the volume, pitch and delay to play it at.</summary>
public sealed class AudioPoolClip : BaseAudioPoolClip
{
    public AudioClip? m_Clip;
    public float m_Volume = 0.5f;
    public float m_Pitch = 1;
    public bool m_Loop;
    public float m_Delay;

    public override float Length => m_Clip == null ? 0 : m_Clip.Length;

    public override AudioSource? PlayClip(AudioSource? source = null, AudioMixerGroup? group = null)
    {
        AudioPoolManager? pool = AudioPoolManager.Instance;
        if (m_Clip == null || pool == null)
        {
            return null;
        }

        return m_Delay > 0
            ? pool.PlayClipTimed(this, source, GroupOrOwn(group), m_Delay)
            : Remember(pool.PlayClip(this, source, GroupOrOwn(group)));
    }

    /// <summary>
    /// Waits for the given delay in place of m_Delay.
    /// </summary>
    public override void PlayClipTimed(float delay, AudioSource? source = null, AudioMixerGroup? group = null)
    {
        if (m_Clip != null && AudioPoolManager.Instance != null)
        {
            AudioPoolManager.Instance.PlayClipTimed(this, source, GroupOrOwn(group), delay);
        }
    }
}
