namespace Zimbler.Player;

/// <summary>Slows the game down to a floor and eases it back, in steps of real time.</summary>
public sealed class TimeSlower : Component
{
    private const float Step = 1f / 30f;
    private const float OriginalTimeScale = 1f;

    /// <summary>However small the steps get, they come to an end.</summary>
    private const float LeastChange = 0.01f;

    private Routine? m_SlowDown;

    /// <param name="floor">A little above 0 at least, for that is a pause.</param>
    /// <param name="slowDownSpeed">In scale a second, at the first step.</param>
    /// <param name="speedUpSpeed">The same, on the way back.</param>
    /// <param name="friction">Each step down is this share of the one before, and each step up as much larger.</param>
    public void SlowDownTime(float floor, float slowDownSpeed, float speedUpSpeed, float friction)
    {
        Time.Scale = OriginalTimeScale;
        StopRoutine(m_SlowDown);
        m_SlowDown = StartRoutine(Dip(MathF.Max(LeastChange, floor), slowDownSpeed * Step, speedUpSpeed * Step, friction));
    }

    private static IEnumerator<Wait> Dip(float floor, float down, float up, float friction)
    {
        float share = 1f;
        while (Time.Scale > floor || Time.Scale == 0f)
        {
            yield return Wait.RealSeconds(Step);
            if (Time.Scale > 0f)
            {
                Time.Scale = MathF.Max(floor, Time.Scale - MathF.Max(LeastChange, down * share));
                share *= friction;
            }
        }

        while (Time.Scale < OriginalTimeScale)
        {
            yield return Wait.RealSeconds(Step);
            if (Time.Scale > 0f)
            {
                Time.Scale = MathF.Min(OriginalTimeScale, Time.Scale + MathF.Max(LeastChange, up * share));
                share /= friction;
            }
        }
    }
}
