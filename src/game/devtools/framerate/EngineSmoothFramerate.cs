namespace Zimbler.DevTools;

/// <summary>Measures by the smoothed frame time.</summary>
public sealed class EngineSmoothFramerate : FramerateSampler
{
    protected override float Measure() => 1f / Time.SmoothDeltaTime;
}
