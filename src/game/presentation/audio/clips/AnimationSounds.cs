namespace Zimbler.Presentation;

/// <summary>Sounds that the events of an animation call by number or by name.</summary>
public sealed class AnimationSounds : Component
{
    [Authored] private AnimationSound[] m_Clips = [];

    [Callable]
    public void PlaySound(int index)
    {
        if ((uint)index < m_Clips.Length)
        {
            Play(m_Clips[index], index);
        }
        else if (m_Clips.Length > 0)
        {
            Warn($"index {index} is out of range");
        }
    }

    /// <summary>Of several sounds with this id, the last one plays.</summary>
    [Callable]
    public void PlaySoundWithID(string id)
    {
        AnimationSound found = default;
        foreach (AnimationSound sound in m_Clips)
        {
            found = id != "" && sound.m_ID == id ? sound : found;
        }

        Play(found, id);
    }

    private void Play<TKey>(AnimationSound sound, TKey key)
    {
        AudioSource? source = sound.m_AudioSource;
        if (source != null && sound.m_AudioClip != null)
        {
            (source.Clip, source.Volume) = (sound.m_AudioClip, LocalData.VolumeAmbient);
            source.Play();
        }
        else if (source == null && sound.m_NoSourceClip != null)
        {
            sound.m_NoSourceClip.PlayClip();
        }
        else
        {
            Warn($"clip {key}'s audio {(source == null ? "source" : "clip")} is null");
        }
    }

    private void Warn(string reason)
    {
        string? layer = GetComponent<Animator>()?.Machine?.Layers.FirstOrDefault()?.Name;
        Logger.Warning($"[AnimationSound] Unable to play sound on game object {Name} with animator {layer} as {reason}.", this);
    }

    /// <summary>A clip for a source of the object, or one for the pool.</summary>
    public struct AnimationSound
    {
        public string? m_ID;
        public AudioClip? m_AudioClip;
        public AudioSource? m_AudioSource;
        public AudioPoolClip? m_NoSourceClip;
    }
}
