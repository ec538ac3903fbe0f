/*
 * Plays the current clip through the emote source, unless the ambient volume is zero. A missing
 * clip or source is logged instead, even when muted, because that check comes first.
 */
namespace Zimbler.Economy;

/// <summary>Gives the hero's animations a voice.</summary>
public sealed class ZimblerEmoteAnimationSound : Component
{
    [Authored] private AudioSource? m_EmoteAudioSource;
    [Authored] private AudioPoolClip? m_AudioPoolClip;

    public AudioPoolClip? AudioPoolClip { get => m_AudioPoolClip; set => m_AudioPoolClip = value; }

    [Callable]
    public void PlayEmoteSound()
    {
        if (m_AudioPoolClip == null || m_EmoteAudioSource == null)
        {
            // If both are missing, only the clip is named.
            string missing = m_AudioPoolClip == null ? "clip" : "source";
            Logger.Warning($"[ZimblerEmoteAnimationSound] Unable to play sound on game object {SceneObject.Name} as audio {missing} is null.");
        }
        else if (LocalData.VolumeAmbient > 0f)
        {
            m_AudioPoolClip.PlayClip(m_EmoteAudioSource);
        }
    }
}
