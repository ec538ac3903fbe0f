using System.Collections.Concurrent;

namespace Desktop;

/// <summary>Makes the samples of every clip that is loaded, one after another on a thread of its own, so that no frame waits.</summary>
public sealed class ClipRenderer : IDisposable
{
    private readonly BlockingCollection<AudioClip> m_Queue = [];
    private readonly ConcurrentDictionary<AudioClip, bool> m_Asked = [];

    public ClipRenderer() => AudioClip.Arrived += Ask;

    /// <summary>Until now clips were only noted: the first picture comes first.</summary>
    public void Start() => new Thread(Work) { Name = "Clip renderer", IsBackground = true, Priority = ThreadPriority.BelowNormal }.Start();

    public float[]? SamplesOf(AudioClip clip)
    {
        float[]? samples = clip.SamplesIfReady;
        if (samples == null)
        {
            Ask(clip);
        }

        return samples;
    }

    public void Dispose()
    {
        AudioClip.Arrived -= Ask;
        m_Queue.CompleteAdding();
    }

    private void Ask(AudioClip clip)
    {
        if (m_Asked.TryAdd(clip, true))
        {
            m_Queue.Add(clip);
        }
    }

    private void Work()
    {
        foreach (AudioClip clip in m_Queue.GetConsumingEnumerable())
        {
            try
            {
                _ = clip.Samples;
                m_Asked.TryRemove(clip, out _);
            }
            catch (Exception exception)
            {
                // It stays among the asked, so it is not tried again.
                World.Post(() => Logger.Error($"[ClipRenderer] {clip.Path} stays silent: {exception.Message}"));
            }
        }
    }
}
