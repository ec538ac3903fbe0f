namespace Zimbler.Foundation;

/// <summary>Holds a routine until a condition is met or the time is up. Nothing in the game uses it.</summary>
public sealed class WaitForConditionalTimeout(float timeout, bool ignoreTimeScale, Func<bool> condition) : IWaitable
{
    private readonly double m_StartTime = ignoreTimeScale ? Time.UnscaledNow : Time.Now;

    public bool IsDone => condition() || (ignoreTimeScale ? Time.UnscaledNow : Time.Now) - m_StartTime >= timeout;
}
