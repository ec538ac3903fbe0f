/*
 * Plays interface sounds on pooled audio sources. PlayAudioClip pops a source, sets it up and, a
 * frame later, enables it, plays it and lists it as active; OnFrame gives it back to the pool once
 * it has ended. CreateAudioSources has to run before the first play, because it makes the object
 * that holds the sources.
 */
namespace Zimbler.Presentation;

// Interface sounds play on the manager's own sources, so they outlast the panel that asked for them.
public sealed partial class UIManager
{
    private const int cAudioPoolSize = 16;

    private readonly Stack<AudioSource> m_AudioSourcePool = new(cAudioPoolSize);
    private readonly List<AudioSource> m_AudioSourceActive = new(cAudioPoolSize);
    private SceneObject? m_AudioSourceCollection;

    /// <summary>Plays one sound from the next frame on. Start the routine on the manager.</summary>
    public IEnumerator<Wait> PlayAudioClip(AudioClip? clip, AudioMixerGroup? output, float volume, float pitch)
    {
        if (clip == null)
        {
            Logger.Error("UIManager: Could not play null audio clip.");
            yield break;
        }

        // An empty pool grows by one, so a seventeenth sound at the same time is still heard; its
        // source joins the pool when released.
        if (m_AudioSourcePool.Count == 0)
        {
            InstantiateAudioSource(1);
        }

        AudioSource source = m_AudioSourcePool.Pop();
        source.Clip = clip;
        source.Group = output;
        source.Volume = volume;
        source.Pitch = pitch;
        // During this wait the source is in neither collection; OnFrame and StopAllAudio know of
        // it only once it is added below.
        yield return Wait.NextFrame;

        source.Enabled = true;
        source.Play();
        m_AudioSourceActive.Add(source);
    }

    public void StopAllAudio()
    {
        // Each release takes the last entry off the list, which is what ends this loop.
        while (m_AudioSourceActive.Count > 0)
        {
            ReleaseAudioSource(m_AudioSourceActive.Count - 1);
        }
    }

    protected override void OnFrame()
    {
        // Backwards, since a release removes the entry at i and shifts those after it.
        for (int i = m_AudioSourceActive.Count - 1; i >= 0; i--)
        {
            if (m_AudioSourceActive[i] == null || !m_AudioSourceActive[i].IsPlaying)
            {
                ReleaseAudioSource(i);
            }
        }
    }

    private void CreateAudioSources()
    {
        m_AudioSourceCollection = new SceneObject("AudioSourceCollection");
        m_AudioSourceCollection.Transform.SetParent(Transform, keepWorldPose: false);
        InstantiateAudioSource(cAudioPoolSize);
    }

    private void InstantiateAudioSource(int count)
    {
        for (int i = 0; i < count; i++)
        {
            AudioSource source = m_AudioSourceCollection!.AddComponent<AudioSource>();
            source.PlayOnEnable = false;
            // Pooled sources stay disabled; PlayAudioClip enables one just before it plays.
            source.Enabled = false;
            m_AudioSourcePool.Push(source);
        }
    }

    private void ReleaseAudioSource(int index)
    {
        AudioSource source = m_AudioSourceActive[index];
        m_AudioSourceActive.RemoveAt(index);
        // A source that has become null leaves the list but is not pooled, or a later play would
        // pop it.
        if (source != null)
        {
            source.Stop();
            source.Enabled = false;
            m_AudioSourcePool.Push(source);
        }
    }
}
