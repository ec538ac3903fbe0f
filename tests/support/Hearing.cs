namespace Tests;

/// <summary>Measures samples the way a listener would judge them.</summary>
public static class Hearing
{
    public static float[] Left(ReadOnlySpan<Vector2> frames) => Array.ConvertAll(frames.ToArray(), frame => frame.X);

    /// <summary>A clip's samples from -1 to 1, with the silence at its end.</summary>
    public static float[] Heard(this AudioClip clip)
    {
        var heard = new float[Math.Max(clip.Samples.Length, AudioClip.FramesIn(clip.Length))];
        Array.ConvertAll(clip.Samples, sample => (float)sample / short.MaxValue).CopyTo(heard, 0);
        return heard;
    }

    public static float[] Between(this float[] samples, double from, double to) => samples[AudioClip.FramesIn(from)..AudioClip.FramesIn(to)];

    public static float Peak(this float[] samples) => samples.Max(MathF.Abs);

    /// <summary>The mean power in decibels.</summary>
    public static double Loudness(this float[] samples) => 10 * Math.Log10(samples.Average(sample => sample * sample) + 1e-20);

    /// <summary>The greatest difference between neighbours. A click is one that the notes cannot explain.</summary>
    public static float GreatestStep(this float[] samples) => samples.Zip(samples.Skip(1), (a, b) => MathF.Abs(a - b)).Max();

    /// <summary>The amplitude of one frequency.</summary>
    public static double StrengthOf(this float[] samples, double hertz)
    {
        Complex sum = 0;
        for (int i = 0; i < samples.Length; i++)
        {
            double window = 1 - Math.Cos(Math.Tau * i / samples.Length);
            sum += Complex.FromPolarCoordinates(samples[i] * window, Math.Tau * hertz * i / AudioClip.SampleRate);
        }

        return 2 * sum.Magnitude / samples.Length;
    }

    /// <summary>How many cents the strongest frequency within a semitone lies off the expected one.</summary>
    public static int CentsOff(this float[] samples, double hertz) =>
        Enumerable.Range(-100, 201).MaxBy(cents => samples.StrengthOf(hertz * Math.Pow(2, cents / 1200.0)));
}
