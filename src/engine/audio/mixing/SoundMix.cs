namespace Engine;

/// <summary>
/// Turns <see cref="Audio.Voices"/> into one stereo signal. The main thread calls <see cref="Follow"/> after each frame, and one
/// thread, usually the sound device's, calls <see cref="Fill"/>. Neither waits for the other, and neither allocates.
/// </summary>
/// <param name="samplesOf">Gives a clip's samples, or none while they are being made; its voice then joins late.</param>
public sealed class SoundMix(Func<AudioClip, short[]?> samplesOf)
{
    /// <summary>No sample of the mix is louder.</summary>
    public const float Ceiling = 0.97f;

    private const int MostVoices = 64;
    private const float Recovery = 1 / (0.15f * AudioClip.SampleRate);

    private readonly MixChannel[] m_Channels = [.. Enumerable.Range(0, MostVoices).Select(_ => new MixChannel())];

    // Three sheets go round: one is being written, one is being read, and the newest finished one lies between them.
    private Sheet m_Writing = new();
    private Sheet m_Between = new();
    private Sheet m_Reading = new();
    private float m_Limit = 1;

    /// <summary>Takes over what the voices are doing in this frame.</summary>
    public void Follow() => Publish(Audio.Voices);

    /// <summary>Fades everything out until the next <see cref="Follow"/>, for times without frames.</summary>
    public void Hush() => Publish([]);

    /// <summary>Writes the next stretch of the signal: left and right, at <see cref="AudioClip.SampleRate"/>.</summary>
    public void Fill(Span<Vector2> frames)
    {
        if (Volatile.Read(ref m_Between).IsNew)
        {
            m_Reading.IsNew = false;
            m_Reading = Interlocked.Exchange(ref m_Between, m_Reading);
            Obey(m_Reading);
        }

        frames.Clear();
        foreach (MixChannel channel in m_Channels)
        {
            if (!channel.IsFree)
            {
                channel.AddTo(frames);
            }
        }

        Limit(frames);
    }

    private void Publish(ReadOnlySpan<AudioVoice> voices)
    {
        Sheet sheet = m_Writing;
        sheet.Orders.Clear();
        foreach (AudioVoice voice in voices)
        {
            if (sheet.Orders.Count < MostVoices && samplesOf(voice.Clip) is { } samples)
            {
                sheet.Orders.Add(VoiceOrder.Of(voice, samples));
            }
        }

        (sheet.Now, sheet.IsNew) = (Audio.Now, true);
        m_Writing = Interlocked.Exchange(ref m_Between, sheet);
    }

    private void Obey(Sheet sheet)
    {
        foreach (MixChannel channel in m_Channels)
        {
            if (!channel.IsFree && !sheet.Lists(channel.Serial))
            {
                channel.Dismiss(sheet.Now);
            }
        }

        foreach (VoiceOrder order in sheet.Orders)
        {
            MixChannel? channel = ChannelFor(order.Serial);
            if (channel is { IsFree: true })
            {
                channel.Begin(order);
            }
            else
            {
                channel?.Follow(order);
            }
        }
    }

    /// <summary>The channel that plays the voice, or else a free one.</summary>
    private MixChannel? ChannelFor(long serial)
    {
        MixChannel? free = null;
        foreach (MixChannel channel in m_Channels)
        {
            if (channel.Serial == serial)
            {
                return channel;
            }

            free ??= channel.IsFree ? channel : null;
        }

        return free;
    }

    /// <summary>When too much happens at once, everything ducks and then recovers.</summary>
    private void Limit(Span<Vector2> frames)
    {
        foreach (ref Vector2 frame in frames)
        {
            float loudest = MathF.Max(MathF.Abs(frame.X), MathF.Abs(frame.Y));
            m_Limit = MathF.Min(MathF.Min(1, m_Limit + m_Limit * Recovery), Ceiling / loudest);
            frame *= m_Limit;
        }
    }

    private sealed class Sheet
    {
        public readonly List<VoiceOrder> Orders = new(MostVoices);
        public double Now;
        public volatile bool IsNew;

        public bool Lists(long serial)
        {
            foreach (VoiceOrder order in Orders)
            {
                if (order.Serial == serial)
                {
                    return true;
                }
            }

            return false;
        }
    }
}
