namespace Engine;

/// <summary>A piece of sound. It knows its length at once; its samples are made only when something wants to hear them.</summary>
public abstract class AudioClip : Asset
{
    public const int SampleRate = 44100;

    private float[]? m_Samples;
    private int m_SamplesRevision;

    /// <summary>Seconds at pitch 1.</summary>
    public abstract float Length { get; }

    public virtual int Channels => 1;

    /// <summary>Samples from -1 to 1, channels interleaved.</summary>
    public float[] Samples
    {
        get
        {
            if (m_Samples == null || m_SamplesRevision != Revision)
            {
                m_Samples = Render();
                m_SamplesRevision = Revision;
            }

            return m_Samples;
        }
    }

    protected abstract float[] Render();
}
