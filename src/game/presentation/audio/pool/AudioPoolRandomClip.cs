/*
 * Chooses one of its clips for each play and passes the playing on to it. The choice is kept in
 * m_CurrentClip, and the play is claimed here as well, so that Stop and Pitch work on the variant
 * that sounds.
 */
namespace Zimbler.Presentation;

/// <summary>Variants of one sound, played at random but never the same twice in a row.</summary>
public sealed class AudioPoolRandomClip : BaseAudioPoolClip
{
    public AudioPoolClip[] m_Clips = [];

    private AudioPoolClip? m_CurrentClip;
    private int m_LastPlayed = -1;

    /// <summary>
    /// The first variant's length, whichever one is played.
    /// </summary>
    public override float Length => m_Clips.Length == 0 ? 0 : m_Clips[0].Length;

    public AudioPoolClip? CurrentClip => m_CurrentClip is { IsPlaying: true } ? m_CurrentClip : null;

    internal AudioPoolClip? LastChosen => m_CurrentClip;

    public override AudioSource? PlayClip(AudioSource? source = null, AudioMixerGroup? group = null)
    {
        m_CurrentClip = GetClip();
        // A delayed variant has not begun yet, so the claim is made on the source's next play.
        return Remember(m_CurrentClip?.PlayClip(source, GroupOrOwn(group)), delayed: m_CurrentClip is { m_Delay: > 0 });
    }

    public override void PlayClipTimed(float delay, AudioSource? source = null, AudioMixerGroup? group = null)
    {
        m_CurrentClip = GetClip();
        m_CurrentClip?.PlayClipTimed(delay, source, GroupOrOwn(group));
    }

    public AudioPoolClip? GetClip()
    {
        if (m_Clips.Length <= 1)
        {
            return m_Clips.Length == 0 ? null : m_Clips[0];
        }

        bool skipLast = m_LastPlayed >= 0;
        int index = Chance.Range(0, skipLast ? m_Clips.Length - 1 : m_Clips.Length);
        // With four clips and 1 played last, the draw is 0 to 2, and 1 and 2 move up to 2 and 3,
        // which leaves out 1 and keeps the odds even.
        m_LastPlayed = skipLast && index >= m_LastPlayed ? index + 1 : index;
        return m_Clips[m_LastPlayed];
    }
}
