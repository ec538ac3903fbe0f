/*
 * Plays a clip asset when an animator enters or leaves a state, as m_Flags chooses, on the
 * AudioSource found beside the animator. OnEntered and OnLeft pass that source to Play or Stop,
 * and Play has SetClip take a clip from the asset and set up the source before starting it.
 * m_LastClip remembers what was last set, so that Stop can tell whether the source still holds it.
 */
namespace Zimbler.Presentation;

/// <summary>The sound of an animator's state, played on the source beside the animator.</summary>
public sealed class AudioPlayerAnimationState : StateBehaviour
{
    [Authored] private AudioClipBase? m_AudioClip;

    /// <summary>Holds over the group that the clip names.</summary>
    [Authored] private AudioMixerGroup? m_AudioGroup;
    [Authored] private float m_Volume = 1;
    [Authored] private float m_Pitch = 1;
    [Authored] private PlayFlags m_Flags = PlayFlags.PlayOnStart;

    private AudioClip? m_LastClip;

    [Flags]
    public enum PlayFlags
    {
        Loop = 1,
        StopOnExit = 2,
        PlayOnStart = 4,
        PlayOnExit = 8,
    }

    public override void OnEntered(Animator animator, AnimatorStateInfo state, int layer)
    {
        if (Has(PlayFlags.PlayOnStart))
        {
            Play(animator.GetComponent<AudioSource>());
        }
    }

    public override void OnLeft(Animator animator, AnimatorStateInfo state, int layer)
    {
        // Either flag is enough to stop the sound, and stopping goes first: with Loop and
        // PlayOnExit both set, nothing is played on exit.
        if (Has(PlayFlags.Loop | PlayFlags.StopOnExit))
        {
            Stop(animator.GetComponent<AudioSource>());
        }
        else if (Has(PlayFlags.PlayOnExit))
        {
            Play(animator.GetComponent<AudioSource>());
        }
    }

    public void Play(AudioSource? source)
    {
        if (source == null)
        {
            Logger.Error("AudioPlayerAnimationState: No Audio Source.");
            return;
        }

        SetClip(source);
        // Still null when SetClip returned early on a source without a clip, or when the asset
        // answered an empty one.
        if (source.Clip == null)
        {
            Logger.Error("AudioPlayerAnimationState: Audio source has not set the clip.", source);
            return;
        }

        source.Play();
    }

    /// <summary>A source that has gone on to another clip is left playing.</summary>
    public void Stop(AudioSource? source)
    {
        // A null source skips this check and ends at the conditional call below, without an error.
        if (source != null && source.Clip != m_LastClip)
        {
            Logger.Error("AudioPlayerAnimationState: Audio source has unexpected audio clip", source);
            return;
        }

        source?.Stop();
    }

    public void SetClip(AudioSource? source)
    {
        if (source == null || m_AudioClip == null)
        {
            Logger.Error(source == null
                ? "AudioPlayerAnimationState: No Audio Source found."
                : "AudioPlayerAnimationState: Could not play as no audio clip is set.");
            return;
        }

        Clip clip = m_AudioClip.clip;
        source.Clip = m_LastClip = clip.audioClip;
        source.Volume = m_Volume * clip.volume;
        source.Loop = Has(PlayFlags.Loop);
        source.Pitch = clip.PitchWith(m_Pitch);
        source.Group = m_AudioGroup;
    }

    /// <summary>
    /// True when at least one of the given bits is set: with only PlayOnStart, 4 &amp; (1 | 2) is
    /// 0, so false.
    /// </summary>
    private bool Has(PlayFlags anyOf) => (m_Flags & anyOf) != 0;
}
