namespace Engine;

/// <summary>The ringing of a room for one channel: echoes that grow duller as they go round, smeared until none stands out.</summary>
internal sealed class RoomEcho
{
    private const float Loudness = 0.11f;
    private const float Brightness = 0.55f;
    private const float Smear = 0.6f;

    /// <summary>Below this the room stays dry, or the bass would boom.</summary>
    private const float LowestHertz = 300;

    /// <summary>Delays in samples. Primes, so that the echoes never pile up.</summary>
    private static readonly int[] s_EchoDelays = [1361, 1583, 1777, 1949, 2179, 2423];
    private static readonly int[] s_SmearDelays = [601, 241];

    private readonly float m_Seconds;
    private readonly int m_Channel;
    private readonly Delay[] m_Echoes;
    private readonly Delay[] m_Smears;
    private Filter m_Dry = new(FilterKind.High);

    public RoomEcho(float seconds, int channel)
    {
        // The two sides differ a little, which is what makes a room wide.
        (m_Seconds, m_Channel) = (seconds, channel);
        m_Echoes = Array.ConvertAll(s_EchoDelays, delay => new Delay(delay + 46 * channel, seconds));
        m_Smears = Array.ConvertAll(s_SmearDelays, delay => new Delay(delay + 22 * channel, seconds));
        m_Dry.Tune(LowestHertz, 0.7f);
    }

    public void AddTo(Span<float> samples, int channels, bool loop)
    {
        // A loop begins in a room that still rings with its end.
        int frames = samples.Length / channels;
        for (int before = loop ? AudioClip.FramesIn(m_Seconds * 1.5f) : 0; before > 0; before--)
        {
            Next(samples[(frames - 1 - (before - 1) % frames) * channels + m_Channel]);
        }

        for (int i = m_Channel; i < samples.Length; i += channels)
        {
            samples[i] += Next(samples[i]);
        }
    }

    private float Next(float input)
    {
        // The whisper keeps the echoes out of the tiniest numbers, on which processors crawl.
        input = m_Dry.Next(input + 1e-15f) + 1e-15f;
        float sum = 0;
        foreach (Delay echo in m_Echoes)
        {
            float old = echo.Oldest;
            echo.Dulled += (old - echo.Dulled) * Brightness;
            echo.Push(input + echo.Dulled * echo.Kept);
            sum += old;
        }

        foreach (Delay smear in m_Smears)
        {
            float old = smear.Oldest, fed = sum + old * Smear;
            smear.Push(fed);
            sum = old - fed * Smear;
        }

        return sum * Loudness;
    }

    private sealed class Delay(int length, float seconds)
    {
        /// <summary>What is left after one round, if 60 decibels are lost in the room's time.</summary>
        public readonly float Kept = MathF.Pow(0.001f, length / (seconds * AudioClip.SampleRate));

        public float Dulled;

        private readonly float[] m_Samples = new float[length];
        private int m_Next;

        public float Oldest => m_Samples[m_Next];

        public void Push(float sample)
        {
            m_Samples[m_Next] = sample;
            m_Next = m_Next + 1 == m_Samples.Length ? 0 : m_Next + 1;
        }
    }
}
