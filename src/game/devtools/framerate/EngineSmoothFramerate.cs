namespace Zimbler.DevTools;

/// <summary>Measures by the smoothed frame time. Nothing in the game uses it.</summary>
public sealed class EngineSmoothFramerate : FramerateSampler
{
    protected override float Measure() => 1f / Time.SmoothDeltaTime;
}
