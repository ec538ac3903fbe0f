namespace Zimbler.DevTools;

/// <summary>The latest frames: how long each was, and the real time from the console's late callback to the drawing.</summary>
public sealed class FrameProfile
{
    public const int Length = 128;

    private readonly float[] m_ProfilerFrames = new float[Length];
    private readonly float[] m_ProfilerRenderFrames = new float[Length];
    private int m_ProfilerIndex;
    private double m_ProfilerRenderTime;

    public bool Recording { get; set; }

    /// <summary>Newest first, like <see cref="RenderTimes"/>.</summary>
    public float[] FrameTimes => NewestFirst(m_ProfilerFrames);

    public float[] RenderTimes => NewestFirst(m_ProfilerRenderFrames);

    public void Record()
    {
        if (Recording)
        {
            m_ProfilerIndex = (m_ProfilerIndex + 1) % Length;
            m_ProfilerFrames[m_ProfilerIndex] = Time.DeltaTime;
        }
    }

    public void Stamp() => m_ProfilerRenderTime = Time.PreciseRealSeconds;

    public void SampleRender()
    {
        if (Recording)
        {
            m_ProfilerRenderFrames[m_ProfilerIndex] = (float)(Time.PreciseRealSeconds - m_ProfilerRenderTime);
        }
    }

    private float[] NewestFirst(float[] ring) => [.. Enumerable.Range(0, Length).Select(age => ring[(m_ProfilerIndex - age + Length) % Length])];
}
