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
    private double m_LastFrame;

    /// <summary>None while they are being made. To be asked in every frame in which the clip plays.</summary>
    public short[]? SamplesOf(AudioClip clip)
    {
        if (clip is MusicClip music)
        {
            m_MusicLastPlayed[music] = Audio.Now;
            music.IsAwaited = false;
        }

        short[]? samples = clip.SamplesIfReady;
        if (samples == null && m_Asked.TryAdd(clip, true))
        {
            Begin(clip);
        }

        return samples;
    }

    /// <summary>To be called after every frame.</summary>
    public void ForgetOldMusic()
    {
        m_LastFrame = Audio.Now;
        Forget(SecondsMusicIsKept);
    }

    /// <summary>For the moment before memory is given back: behind a cover the place changes, and its music with it.</summary>
    public void ForgetSilentMusic() => Forget(0);

    private void Forget(double secondsKept)
    {
        foreach ((MusicClip music, double lastPlayed) in m_MusicLastPlayed)
        {
            // The clock of a new world begins anew.
            if (!music.IsAwaited && Math.Abs(m_LastFrame - lastPlayed) > secondsKept)
            {
                music.ForgetSamples();
                m_MusicLastPlayed.Remove(music);
            }
        }
    }

    // On its own, or every question would allocate what the thread needs to know.
    private void Begin(AudioClip clip) => PatientWork.Start(() => Render(clip));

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
