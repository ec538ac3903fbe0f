namespace Zimbler.Player;

/// <summary>Slows the game down to a floor and eases it back, in steps of real time.</summary>
public sealed class TimeSlower : Component
{
    private const float Step = 1f / 30f;
    private const float OriginalTimeScale = 1f;

    private Routine? m_SlowDown;

    /// <param name="friction">Each step down is this share of the one before, and each step up as much larger.</param>
    public void SlowDownTime(float floor, float slowDownSpeed, float speedUpSpeed, float friction)
    {
        Time.Scale = OriginalTimeScale;
        StopRoutine(m_SlowDown);
        m_SlowDown = StartRoutine(Dip(floor, slowDownSpeed * Step, speedUpSpeed * Step, friction));
    }

    private static IEnumerator<Wait> Dip(float floor, float down, float up, float friction)
    {
        float share = 1f;
        for (; Time.Scale > floor; share *= friction)
        {
            yield return Wait.RealSeconds(Step);
            Time.Scale = MathF.Max(floor, Time.Scale - down * share);
        }

        for (; Time.Scale < OriginalTimeScale; share /= friction)
        {
            yield return Wait.RealSeconds(Step);
            Time.Scale = MathF.Min(OriginalTimeScale, Time.Scale + up * share);
        }
    }
}
