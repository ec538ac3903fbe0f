/*
 * Creates its sources once and lends them to sound effects, either at once or when a timed entry
 * falls due in OnFrame. A reservation keeps a source from being handed out twice between being
 * found and being played. Callers may also bring a source of their own, which gets the same
 * settings but is not touched by Pause.
 */
namespace Zimbler.Presentation;

/// <summary>The fixed set of sources that sound effects share. When all are busy, a new effect is dropped.</summary>
public sealed class AudioPoolManager : SceneSingleton<AudioPoolManager>
{
    public Transform? m_PositionTracking;
    /// <summary>
    /// Read once in OnCreate; a later change adds no sources.
    /// </summary>
    public int m_PreLoatCount = 16;

    private readonly List<AudioSource> m_AudiosSourceStack = [];
    private readonly List<AudioSource> m_ReservedAudiosSourceStack = new(16);
    private readonly List<AudioPoolClipTimed> m_TimedAudio = new(16);
    /// <summary>
    /// The sources that Pause itself halted, so that UnPause resumes just those.
    /// </summary>
    private readonly List<AudioSource> m_RestoreOnUnpause = [];

    public AudioSource? PlayClip(AudioPoolClip clip, AudioSource? source = null, AudioMixerGroup? group = null) =>
        PlayClip(clip.m_Clip, clip.m_Volume, clip.m_Pitch, clip.m_Loop, source, group);

    public AudioSource? PlayClip(
        AudioClip? clip, float volume, float pitch, bool loop, AudioSource? source = null, AudioMixerGroup? group = null)
    {
        source = source != null ? source : FindAudioSource();
        if (source == null)
        {
            return null;
        }

        source.Clip = clip;
        source.Pitch = pitch;
        source.Loop = loop;
        source.Volume = volume;
        source.Group = group;
        source.Play();
        // From here on IsPlaying keeps the source from being chosen, so the reservation can go.
        // For a source from outside the pool this does nothing.
        m_ReservedAudiosSourceStack.Remove(source);
        return source;
    }

    /// <summary>Plays after a delay in scaled seconds, and answers the source that is kept for it.</summary>
    public AudioSource? PlayClipTimed(AudioPoolClip clip, AudioSource? source, AudioMixerGroup? group, float delay)
    {
        // If no source is free, the entry is kept without one, and PlayClip searches again when it
        // is due.
        source = source != null ? source : FindAudioSource();
        m_TimedAudio.Add(new AudioPoolClipTimed(clip, delay, source, group));
        return source;
    }

    /// <summary>Reserves a free source until something plays on it.</summary>
    public AudioSource? FindAudioSource()
    {
        foreach (AudioSource source in m_AudiosSourceStack)
        {
            // A paused source still holds a sound that UnPause will resume, so it does not count
            // as free.
            if (!source.IsPlaying && !source.IsPaused && !m_ReservedAudiosSourceStack.Contains(source))
            {
                m_ReservedAudiosSourceStack.Add(source);
                return source;
            }
        }

        return null;
    }

    [Callable]
    public void Pause()
    {
        foreach (AudioSource source in m_AudiosSourceStack)
        {
            if (source.IsPlaying)
            {
                source.Pause();
                m_RestoreOnUnpause.Add(source);
            }
        }
    }

    [Callable]
    public void UnPause()
    {
        m_RestoreOnUnpause.ForEach(source => source.Resume());
        m_RestoreOnUnpause.Clear();
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        for (int number = 1; number <= m_PreLoatCount; number++)
        {
            var holder = new SceneObject($"PickupAudio {number}");
            Generic.ObjectAttach(holder.Transform, Transform);
            m_AudiosSourceStack.Add(holder.AddComponent<AudioSource>());
        }
    }

    protected override void OnFrame()
    {
        // Runs backwards because entries that are due are removed on the way.
        for (int i = m_TimedAudio.Count - 1; i >= 0; i--)
        {
            AudioPoolClipTimed timed = m_TimedAudio[i];
            // The entry is a struct, so the shorter time goes back into the list, while timed
            // keeps the old value.
            m_TimedAudio[i] = timed with { Seconds = timed.Seconds - Time.DeltaTime };
            if (m_TimedAudio[i].Seconds <= 0)
            {
                m_TimedAudio.RemoveAt(i);
                // This calls the pool's own PlayClip, which does not look at m_Delay, so a clip is
                // not delayed a second time.
                PlayClip(timed.Clip, timed.Source, timed.Group);
            }
        }

        if (m_PositionTracking != null)
        {
            // The holders of the sources were attached to this transform, so the sounds travel
            // with the tracked object.
            Transform.Position = m_PositionTracking.Position;
        }
    }

    private readonly record struct AudioPoolClipTimed(AudioPoolClip Clip, float Seconds, AudioSource? Source, AudioMixerGroup? Group);
}
