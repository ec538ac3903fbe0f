namespace Engine;

/// <summary>A piece of sound. It knows its length at once; its samples are made only when something wants to hear them.</summary>
public abstract class AudioClip : Asset
{
    public const int SampleRate = 48000;

    private readonly Lock m_Rendering = new();
    private volatile Rendered? m_Rendered;

    /// <summary>Seconds at pitch 1.</summary>
    public abstract float Length { get; }

    public virtual int Channels => 1;

    /// <summary>Samples from -1 to 1, channels interleaved. Making them can take a while; any thread may ask.</summary>
    public float[] Samples
    {
        get
        {
            lock (m_Rendering)
            {
                return SamplesIfReady ?? (m_Rendered = new Rendered(SoundRevision, Render())).Samples;
            }
        }
    }

    /// <summary>Never waits: none until somebody has asked for <see cref="Samples"/> and got them.</summary>
    public float[]? SamplesIfReady => m_Rendered is { } rendered && rendered.Revision == SoundRevision ? rendered.Samples : null;

    /// <summary>Grows whenever the clip would sound different.</summary>
    protected virtual int SoundRevision => Revision;

    public static int FramesIn(double seconds) => (int)Math.Round(seconds * SampleRate);

    protected abstract float[] Render();

    private sealed record Rendered(int Revision, float[] Samples);
}
