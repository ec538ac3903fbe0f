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

    /// <summary>How loud it seems from two speakers, in LUFS: treble counts for more than power alone, and bass for less.</summary>
    public static double SeemingLoudness(this float[] samples)
    {
        double[] shelf = Filtered([.. samples], 1.53512485958697, -2.69169619, 1.19839281, -1.69065929, 0.73248077);
        double[] heard = Filtered(shelf, 1, -2, 1, -1.99004745, 0.99007225);
        return -0.691 + 10 * Math.Log10(2 * heard.Average(sample => sample * sample) + 1e-20);
    }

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

    private static double[] Filtered(double[] samples, double b0, double b1, double b2, double a1, double a2)
    {
        double x1 = 0, x2 = 0, y1 = 0, y2 = 0;
        return Array.ConvertAll(samples, x =>
        {
            double y = (b0 * x) + (b1 * x1) + (b2 * x2) - (a1 * y1) - (a2 * y2);
            (x2, x1, y2, y1) = (x1, x, y1, y);
            return y;
        });
    }
}
