namespace Zimbler.DevTools;

/// <summary>One reading of the frame rate for each unscaled second.</summary>
public sealed class FrameRateStatistics
{
    private const float HighestMinimum = 100f;

    private int m_Frames;
    private float m_Timeleft;
    private float m_MinFPS = HighestMinimum;
    private float m_MaxFPS;
    private float m_FPSTotal;
    private int m_FPSCount;
    private (int Frame, double Seconds) m_Last = (int.MinValue, 0);

    /// <summary>Empty until the first reading.</summary>
    public (string Current, string Min, string Average, string Max) Texts { get; private set; } = ("", "", "", "");

    /// <summary>Answers whether this frame completed a second.</summary>
    public bool CountFrame()
    {
        m_Frames++;

        // The game's frame time is capped, and would never show fewer than ten frames a second.
        m_Timeleft += m_Last.Frame == Time.Frame - 1 ? (float)(Time.PreciseRealSeconds - m_Last.Seconds) : Time.UnscaledDeltaTime;
        m_Last = (Time.Frame, Time.PreciseRealSeconds);
        if (m_Timeleft < 1f)
        {
            return false;
        }

        float reading = m_Frames / m_Timeleft;
        (m_MinFPS, m_MaxFPS) = (MathF.Min(m_MinFPS, reading), MathF.Max(m_MaxFPS, reading));
        m_FPSTotal += reading;
        m_FPSCount++;
        Texts = ($"{reading:F1}", $"{m_MinFPS:F1}", $"{m_FPSTotal / m_FPSCount:F1}", $"{m_MaxFPS:F1}");
        (m_Frames, m_Timeleft) = (0, m_Timeleft % 1f);
        return true;
    }

    public void Reset()
    {
        Texts = ("", "", "", "");
        m_Frames = 0;
        m_Timeleft = 0f;
        m_MinFPS = HighestMinimum;
        m_MaxFPS = 0f;
        m_FPSTotal = 0f;
        m_FPSCount = 0;
    }
}
