namespace Engine;

/// <summary>Plays one voice into the mix. Every change of loudness glides for a few milliseconds, so nothing clicks.</summary>
internal sealed class MixChannel
{
    private const float Glide = 1 / (0.003f * AudioClip.SampleRate);
    private const float Inaudible = 1e-4f;

    private VoiceOrder m_Order;
    private Vector2 m_Gain;
    private double m_Frame;
    private float m_Rate;
    private int m_Wait;
    private bool m_RanOut;
    private bool m_Dismissed = true;

    public long Serial => m_Order.Serial;

    public bool IsFree => m_Order.Samples == null;

    private bool IsSilent => m_Gain.X + m_Gain.Y < Inaudible;

    public void Begin(in VoiceOrder order)
    {
        m_Frame = order.Position * AudioClip.SampleRate;
        m_Wait = AudioClip.FramesIn(order.Wait);

        // A clip begins in silence and needs its attack; a loop, or a clip joined in the middle, does not.
        m_Gain = order.Position == 0 && !order.Loops && order.Rate > 0 ? order.Gain : Vector2.Zero;
        m_RanOut = order.Samples.Length == 0;
        Follow(order);
    }

    public void Follow(in VoiceOrder order)
    {
        m_Order = order;
        m_Rate = order.Rate > 0 ? order.Rate : m_Rate;
        m_Dismissed = false;
    }

    /// <summary>The voice is gone. The mix runs a little behind the game, so one that was not stopped may play to its end.</summary>
    public void Dismiss(double now)
    {
        if (!m_Dismissed && now < m_Order.EndTime - Time.Tolerance)
        {
            m_Order = m_Order with { Rate = 0 };
            m_RanOut |= m_Wait > 0;
        }

        m_Dismissed = true;
    }

    public void AddTo(Span<Vector2> mix)
    {
        bool moving = m_Order.Rate > 0;
        int waited = moving ? Math.Min(m_Wait, mix.Length) : 0;
        m_Wait -= waited;
        if (m_Wait == 0)
        {
            Play(mix[waited..], moving);
        }

        if (m_Dismissed && (m_RanOut || (!moving && IsSilent)))
        {
            m_Order = default;
        }
    }

    private void Play(Span<Vector2> mix, bool moving)
    {
        short[] samples = m_Order.Samples;
        int channels = m_Order.Channels, frames = m_Order.Frames;
        Vector2 target = moving ? m_Order.Gain : Vector2.Zero;
        for (int i = 0; i < mix.Length && !m_RanOut && (moving || !IsSilent); i++)
        {
            if (m_Frame >= frames)
            {
                m_Frame %= frames;
                m_RanOut = !m_Order.Loops;
                if (m_RanOut)
                {
                    break;
                }
            }

            int frame = (int)m_Frame, next = frame + 1 < frames ? frame + 1 : m_Order.Loops ? 0 : frame;
            m_Gain = Vector2.DistanceSquared(m_Gain, target) < Inaudible * Inaudible ? target : Vector2.Lerp(m_Gain, target, Glide);
            mix[i] += m_Gain * Vector2.Lerp(At(frame), At(next), (float)(m_Frame - frame));
            m_Frame += m_Rate;
        }

        Vector2 At(int frame)
        {
            int left = frame * channels;
            return left < samples.Length ? new Vector2(samples[left], samples[left + channels - 1]) / short.MaxValue : Vector2.Zero;
        }
    }
}
