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

    /// <summary>
    /// The samples, channels interleaved; fewer than fill its length, if it ends in silence. They are kept with 16 bits, for sounds fill much of the game's memory.
    /// Making them can take a while; any thread may ask.
    /// </summary>
    public short[] Samples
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
    public short[]? SamplesIfReady => m_Rendered is { } rendered && rendered.Revision == SoundRevision ? rendered.Samples : null;

    /// <summary>Whether it was made ahead and has not been heard since.</summary>
    internal bool IsAwaited { get; set; }

    /// <summary>Where the play that is about to begin starts, in seconds.</summary>
    internal virtual double NextEntrance() => 0;

    /// <summary>Grows whenever the clip would sound different.</summary>
    protected virtual int SoundRevision => Revision;

    /// <summary>Whoever still plays them keeps them; the next who wants them has them made again.</summary>
    public void ForgetSamples() => m_Rendered = null;

    public static int FramesIn(double seconds) => (int)Math.Round(seconds * SampleRate);

    protected abstract short[] Render();

    /// <param name="value">From -1 to 1.</param>
    protected static short ToSample(float value) => (short)MathF.Round(Math.Clamp(value, -1, 1) * short.MaxValue);

    private sealed record Rendered(int Revision, short[] Samples);
}
