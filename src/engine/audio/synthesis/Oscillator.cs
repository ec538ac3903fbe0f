namespace Engine;

/// <summary>Makes one waveform, sample by sample. The same seed gives the same noise.</summary>
internal sealed class Oscillator
{
    private const float LowestHertz = 20;
    private const float HighestHertz = 20000;

    /// <summary>Longer than one period of the lowest note, and a power of two.</summary>
    private const int StringLength = 4096;

    /// <summary>Where along its length the string is plucked.</summary>
    private const float PluckPoint = 0.23f;

    private readonly Waveform m_Wave;
    private readonly SeededRandomSource m_Noise;
    private readonly float[] m_String = [];
    private int m_Written;
    private float m_Phase;
    private float m_Step;

    public Oscillator(Waveform wave, float hertz, int seed)
    {
        m_Wave = wave;
        m_Noise = new SeededRandomSource(seed);
        Tune(hertz);
        if (wave == Waveform.Pluck)
        {
            m_String = new float[StringLength];
            Pluck();
        }
    }

    public void Tune(float hertz) => m_Step = MathF.Max(hertz, LowestHertz) / AudioClip.SampleRate;

    public float Next()
    {
        // An overtone too high to be heard would fold back as a false note.
        if (m_Step > HighestHertz / AudioClip.SampleRate)
        {
            return 0;
        }

        float phase = m_Phase;
        m_Phase += m_Step - (m_Phase + m_Step >= 1 ? 1 : 0);
        return m_Wave switch
        {
            Waveform.Sine => MathF.Sin(MathF.Tau * phase),
            Waveform.Triangle => 4 * MathF.Abs((phase + 0.75f) % 1 - 0.5f) - 1,
            Waveform.Square => (Saw((phase + 0.5f) % 1) - Saw(phase)) * 0.7f,
            Waveform.Saw => Saw(phase),
            Waveform.Noise => Noise(),
            _ => NextOfString(),
        };
    }

    private float Noise() => (float)m_Noise.Next() * 2 - 1;

    /// <summary>The jump is rounded over two samples; a sharp one would whistle.</summary>
    private float Saw(float phase)
    {
        float after = MathF.Max(0, 1 - phase / m_Step), before = MathF.Max(0, 1 - (1 - phase) / m_Step);
        return 2 * phase - 1 + after * after - before * before;
    }

    /// <summary>Lays one period on the string: the push of the finger and a little scratch, with nothing left over on average.</summary>
    private void Pluck()
    {
        Span<float> period = m_String.AsSpan(StringLength - (int)(1 / m_Step) - 1);
        float sum = 0;
        for (int i = 0; i < period.Length; i++)
        {
            sum += period[i] = (i < period.Length * PluckPoint ? 1 : 0) + 0.15f * Noise();
        }

        foreach (ref float sample in period)
        {
            sample -= sum / period.Length;
        }
    }

    /// <summary>The string repeats what it did one period ago, a little smoother each time.</summary>
    private float NextOfString()
    {
        float period = 1 / m_Step;
        float sample = 0.5f * (Ago(period - 0.5f) + Ago(period + 0.5f));
        m_String[m_Written++ & (StringLength - 1)] = sample;
        return sample;
    }

    private float Ago(float samples)
    {
        int whole = (int)samples;
        return float.Lerp(m_String[(m_Written - whole) & (StringLength - 1)], m_String[(m_Written - whole - 1) & (StringLength - 1)], samples - whole);
    }
}
