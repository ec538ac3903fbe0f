/*
 * Counts its own calls to `Measure`, one a frame from the base class, and reports the count of the
 * last closed span, so 0 until one closes.
 */
namespace Zimbler.DevTools;

/// <summary>Counts the frames of the last whole second of the real clock.</summary>
public sealed class SystemFramerate : FramerateSampler
{
    private long _sysLastSysTick;
    private int _sysLastFrameRate;
    private int _sysFrameRate;

    /// <summary>
    /// The setter refills the ring, which drops samples from before the pause.
    /// </summary>
    protected override void OnEnable() => SampleSize = SampleSize;

    protected override float Measure()
    {
        long tick = (long)(Time.PreciseRealSeconds * 1000);
        if (tick - _sysLastSysTick >= 1000)
        {
            (_sysLastFrameRate, _sysFrameRate, _sysLastSysTick) = (_sysFrameRate, 0, tick);
        }

        _sysFrameRate++;
        return _sysLastFrameRate;
    }
}
