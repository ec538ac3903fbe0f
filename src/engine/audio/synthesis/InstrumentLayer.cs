namespace Engine;

/// <summary>One wave of an instrument, with its envelope and its filter. Times are seconds.</summary>
public sealed class InstrumentLayer : IAuthoredRecord
{
    /// <summary>Pitch and filter move in steps of this many samples, far too short to be heard.</summary>
    internal const int Block = 16;

    /// <summary>No layer stops faster, because that would click.</summary>
    private const float ShortestRelease = 0.005f;

    public Waveform Wave;

    /// <summary>The frequency as a multiple of the note's. Bars and bells have overtones between the whole numbers.</summary>
    public float Ratio = 1;

    /// <summary>Decibels, against the other layers.</summary>
    public float Level;

    public float Attack = 0.002f;

    /// <summary>The time in which it dies away after the attack. With 0 it stays as loud while the note is held.</summary>
    public float Decay;

    /// <summary>The time in which it fades once the note is over. Without one, a layer that decays rings out.</summary>
    public float Release;

    /// <summary>It starts this many semitones off the note, and has nearly arrived after <see cref="BendTime"/>.</summary>
    public float Bend;

    public float BendTime = 0.05f;

    /// <summary>Semitones up and down.</summary>
    public float Vibrato;

    /// <summary>Swings a second.</summary>
    public float VibratoRate = 5.5f;

    public FilterKind Filter;

    /// <summary>Hertz; two numbers sweep from the first to the second.</summary>
    public FloatRange Cutoff = new(1000, 1000);

    /// <summary>0.7 is flat; more makes the filter ring at its cutoff.</summary>
    public float Resonance = 0.7f;

    private bool RingsOut => Decay > 0 && Release == 0;

    void IAuthoredRecord.OnLoaded()
    {
        ContentException.Unless(Attack >= 0 && Decay >= 0 && Release >= 0, "Attack, Decay and Release must not be below 0");
        ContentException.Unless(Ratio > 0 && BendTime > 0 && Resonance > 0, "Ratio, BendTime and Resonance must be above 0");
        ContentException.Unless(Cutoff.Min > 0 && Cutoff.Max > 0, "Cutoff must be above 0");
    }

    internal float SecondsOf(Tone tone)
    {
        float released = tone.Held + MathF.Max(Release, ShortestRelease);
        return RingsOut ? Attack + Decay : Decay > 0 ? MathF.Min(released, Attack + Decay) : released;
    }

    internal void AddTo(Span<float> samples, Tone tone, int seed)
    {
        float seconds = SecondsOf(tone), level = AudioMixer.GainOf(Level), envelope = 0;
        int frames = Math.Min(AudioClip.FramesIn(seconds), samples.Length);
        var oscillator = new Oscillator(Wave, HertzAt(0, tone), seed);
        var filter = new Filter(Filter);
        for (int start = 0; start < frames; start += Block)
        {
            int end = Math.Min(start + Block, frames);
            float now = (float)start / AudioClip.SampleRate;
            float slope = (EnvelopeAt((float)end / AudioClip.SampleRate, tone.Held, seconds) - envelope) / (end - start);
            oscillator.Tune(HertzAt(now, tone));
            filter.Tune(Cutoff.Min * MathF.Pow(Cutoff.Max / Cutoff.Min, now / seconds), Resonance);
            for (int i = start; i < end; i++)
            {
                samples[i] += filter.Next(oscillator.Next()) * envelope * level;
                envelope += slope;
            }
        }
    }

    private float HertzAt(float now, Tone tone) =>
        Ratio * Tone.HertzOf(tone.KeyAt(now) + Bend * MathF.Exp(-3 * now / BendTime) + Vibrato * MathF.Sin(MathF.Tau * VibratoRate * now));

    private float EnvelopeAt(float now, float held, float end)
    {
        // Gone means 60 decibels down.
        float body = now < Attack ? now / Attack : Decay > 0 ? MathF.Pow(0.001f, (now - Attack) / Decay) : 1;
        float left = Release > 0 ? Maths.InverseLerp(held + Release, held, now) : 1;
        return body * left * left * Maths.Clamp01((end - now) / ShortestRelease);
    }
}
