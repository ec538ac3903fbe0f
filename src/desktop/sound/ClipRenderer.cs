using System.Collections.Concurrent;

namespace Desktop;

/// <summary>Makes the samples of a clip that is played before the workshop has come to it, on a thread of its own, so that no frame waits.</summary>
public sealed class ClipRenderer
{
    private readonly ConcurrentDictionary<AudioClip, bool> m_Asked = [];

    /// <summary>None while they are being made.</summary>
    public short[]? SamplesOf(AudioClip clip)
    {
        short[]? samples = clip.SamplesIfReady;
        if (samples == null && m_Asked.TryAdd(clip, true))
        {
            Begin(clip);
        }

        return samples;
    }

    private void Begin(AudioClip clip) => new Thread(() => Render(clip)) { Name = "Clip renderer", IsBackground = true }.Start();

    private void Render(AudioClip clip)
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
