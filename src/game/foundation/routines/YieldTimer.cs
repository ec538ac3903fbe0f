namespace Zimbler.Foundation;

/// <summary>How long a routine that works in batches may keep the frame before it gives it up.</summary>
public sealed class YieldTimer(float maxProcessTime)
{
    public const float realtimeThreshold = 0.05f;
    public const float NeverYieldTime = float.MaxValue;

    public float maxProcessTime = maxProcessTime;

    /// <summary>The real time at which work last resumed.</summary>
    public float yieldResumedTime = Time.RealSeconds;

    // A flag of its own, because the clock really does read zero when a world begins.
    private bool m_Forced;

    public static YieldTimer NeverYield => new(NeverYieldTime);

    public static YieldTimer AlwaysYield => new(0f);

    public bool IsRealtime => maxProcessTime < realtimeThreshold;

    public float processTime => Time.RealSeconds - yieldResumedTime;

    public bool ShouldYield => m_Forced || maxProcessTime <= processTime;

    /// <summary>A negative offset charges the budget with work that the clock has not seen.</summary>
    public void OffsetLastYieldTime(float offset) => yieldResumedTime += offset;

    public void ForceYield() => (yieldResumedTime, m_Forced) = (0f, true);

    public void ResumedFromYield() => (yieldResumedTime, m_Forced) = (Time.RealSeconds, false);

    public YieldTimer Copy() => (YieldTimer)MemberwiseClone();
}
