using System.Runtime.InteropServices;

namespace Engine;

/// <summary>Keeps all that is played, in step with <see cref="Audio.Now"/>. It waits for samples, so it misses nothing.</summary>
public sealed class SoundTape
{
    private readonly SoundMix m_Mix = new(clip => clip.Samples);
    private readonly List<Vector2> m_Frames = [];
    private double? m_Start;

    /// <summary>Left and right, from the first <see cref="Follow"/> to the last.</summary>
    public ReadOnlySpan<Vector2> Frames => CollectionsMarshal.AsSpan(m_Frames);

    /// <summary>Call it after every frame.</summary>
    public void Follow()
    {
        m_Start ??= Audio.Now;
        int recorded = m_Frames.Count;
        CollectionsMarshal.SetCount(m_Frames, AudioClip.FramesIn(Audio.Now - m_Start.Value));
        m_Mix.Fill(CollectionsMarshal.AsSpan(m_Frames)[recorded..]);
        m_Mix.Follow();
    }
}
