using System.Collections.Concurrent;

namespace Desktop;

/// <summary>Makes the samples of every clip that is loaded, on threads of its own, so that no frame waits.</summary>
public sealed class ClipRenderer : IDisposable
{
    private const float LongestEffectSeconds = 6;

    // An effect is made in milliseconds, and must not queue behind music.
    private readonly BlockingCollection<AudioClip> m_Effects = [];
    private readonly BlockingCollection<AudioClip> m_Music = [];
    private readonly ConcurrentDictionary<AudioClip, bool> m_Asked = [];

    public ClipRenderer()
    {
        AudioClip.Arrived += Ask;
        new Thread(() => Work(m_Effects)) { Name = "Effect renderer", IsBackground = true }.Start();
        new Thread(() => Work(m_Music)) { Name = "Music renderer", IsBackground = true, Priority = ThreadPriority.BelowNormal }.Start();
    }

    /// <summary>None while they are being made. A clip that was loaded before there was a renderer is begun now.</summary>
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
        m_Effects.CompleteAdding();
        m_Music.CompleteAdding();
    }

    private void Ask(AudioClip clip)
    {
        if (m_Asked.TryAdd(clip, true))
        {
            (clip.Length > LongestEffectSeconds ? m_Music : m_Effects).Add(clip);
        }
    }

    private void Work(BlockingCollection<AudioClip> queue)
    {
        foreach (AudioClip clip in queue.GetConsumingEnumerable())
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
