namespace Engine;

/// <summary>Makes a buzzing note into a syllable, by letting through only the frequencies at which a mouth rings.</summary>
internal static class Mouth
{
    private const string Vowels = "aeioum";
    private const float Resonance = 5;

    /// <summary>The three resonances of each vowel in hertz, for a small speaker; "m" is a hum with closed lips.</summary>
    private static readonly Vector3[] s_Resonances =
        [new(950, 1450, 3100), new(580, 2300, 3100), new(360, 2800, 3500), new(560, 950, 3000), new(380, 820, 2800), new(260, 300, 400)];

    public static bool CanSay(string vowels) => vowels.All(Vowels.Contains);

    /// <summary>Several vowels glide into each other while the note is held: "ua" says "wah".</summary>
    public static void Shape(Span<float> samples, Tone tone)
    {
        if (tone.Vowels == "")
        {
            return;
        }

        Filter first = new(FilterKind.Band), second = first, third = first;
        for (int i = 0; i < samples.Length; i++)
        {
            if (i % InstrumentLayer.Block == 0)
            {
                Vector3 hertz = ResonancesAt(tone.Vowels, tone.ProgressAt((float)i / AudioClip.SampleRate));
                first.Tune(hertz.X, Resonance);
                second.Tune(hertz.Y, Resonance);
                third.Tune(hertz.Z, Resonance);
            }

            samples[i] = 2 * first.Next(samples[i]) - 1.5f * second.Next(samples[i]) + 0.6f * third.Next(samples[i]);
        }
    }

    private static Vector3 ResonancesAt(string vowels, float progress)
    {
        float place = progress * (vowels.Length - 1);
        int from = (int)place, to = Math.Min(from + 1, vowels.Length - 1);
        return Maths.Lerp(s_Resonances[Vowels.IndexOf(vowels[from])], s_Resonances[Vowels.IndexOf(vowels[to])], place - from);
    }
}
