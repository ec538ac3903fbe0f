namespace Zimbler.DevTools;

/// <summary>Measures by the game's frame time, over one second of the monitor. Nothing in the game uses it.</summary>
public sealed class EngineRawFramerate : FramerateSampler
{
    protected override void OnEnable() => SampleSize = GraphicsFacts.Current.RefreshRate;

    protected override float Measure() => 1f / Time.DeltaTime;
}
