using System.Collections.Concurrent;

namespace Engine;

/// <summary>
/// Makes the samples of a clip that is played before the workshop has come to it, on another thread, so that no frame waits.
/// The workshop leaves all music to it: a minute of that is half a second's work and 12 MB, so it is only kept while it plays.
/// </summary>
public sealed class ClipRenderer
{
    /// <summary>A piece that fades out, or is interrupted, often comes back soon.</summary>
    public const double SecondsMusicIsKept = 30;

    private readonly ConcurrentDictionary<AudioClip, bool> m_Asked = [];
    private readonly Dictionary<MusicClip, double> m_MusicLastPlayed = [];

    /// <summary>None while they are being made. To be asked in every frame in which the clip plays.</summary>
    public short[]? SamplesOf(AudioClip clip)
    {
        if (clip is MusicClip music)
        {
            m_MusicLastPlayed[music] = Audio.Now;
        }

        short[]? samples = clip.SamplesIfReady;
        if (samples == null && m_Asked.TryAdd(clip, true))
        {
            PatientWork.Start("Sound maker", () => Render(clip));
        }

        return samples;
    }

    public void ForgetOldMusic()
    {
        foreach ((MusicClip music, double lastPlayed) in m_MusicLastPlayed)
        {
            // The clock of a new world begins anew.
            if (Math.Abs(Audio.Now - lastPlayed) > SecondsMusicIsKept)
            {
                music.ForgetSamples();
                m_MusicLastPlayed.Remove(music);
            }
        }
    }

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
