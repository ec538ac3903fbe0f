/*
 * Keeps the latest measurements in a ring and derives minimum, average and maximum from it. Each
 * frame `OnFrame` has the subclass's `Measure` fill one slot, then moves the index on; with a size
 * of 0 it does nothing.
 */
namespace Zimbler.DevTools;

/// <summary>Writes one sample a frame into its ring, once it has one.</summary>
public abstract class FramerateSampler : Component, IFramerate
{
    private float[] fpsSamples = [];
    private int sampleIndex;

    public int SampleSize
    {
        get => fpsSamples.Length;
        set
        {
            // Unfilled slots count too: with size 20, a first sample of 60 gives an average of
            // about 3.
            fpsSamples = [.. Enumerable.Repeat(float.Epsilon, value)];
            // An index outside the new ring would make the next write throw.
            sampleIndex = sampleIndex < value ? sampleIndex : 0;
        }
    }

    public float Minimum { get; private set; }

    public float Average { get; private set; }

    public float Maximum { get; private set; }

    protected abstract float Measure();

    protected override void OnFrame()
    {
        if (SampleSize > 0)
        {
            SampleFrames();
            sampleIndex = (sampleIndex + 1) % SampleSize;
        }
    }

    private void SampleFrames()
    {
        fpsSamples[sampleIndex] = Measure();
        (Minimum, Average, Maximum) = (float.MaxValue, 0f, 0f);
        foreach (float sample in fpsSamples)
        {
            (Minimum, Average, Maximum) = (MathF.Min(Minimum, sample), Average + sample, MathF.Max(Maximum, sample));
        }

        Average /= SampleSize;
    }
}
