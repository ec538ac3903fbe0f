namespace Engine;

/// <summary>How a note sounds: the sum of a few layers.</summary>
[ContentFile(".instrument")]
public sealed class Instrument : Asset
{
    public InstrumentLayer[] Layers = [];

    internal float SecondsOf(Tone tone)
    {
        float longest = 0;
        foreach (InstrumentLayer layer in Layers)
        {
            longest = MathF.Max(longest, layer.SecondsOf(tone));
        }

        return longest;
    }

    /// <summary>Fills as many samples as the tone lasts.</summary>
    internal void Play(Tone tone, Span<float> samples)
    {
        samples.Clear();
        foreach ((int index, InstrumentLayer layer) in Layers.Index())
        {
            layer.AddTo(samples, tone, seed: tone.Key * 16 + index);
        }

        Mouth.Shape(samples, tone);
    }
}
