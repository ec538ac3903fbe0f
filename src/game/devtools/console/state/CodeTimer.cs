/*
 * Start notes the real time and End writes the difference, so 0.0015 seconds reads 1.500000; End
 * without a Start leaves the last text standing.
 */
namespace Zimbler.DevTools;

/// <summary>Measures a stretch of code in real milliseconds.</summary>
public sealed class CodeTimer
{
    private double? m_Started;

    public string Text { get; private set; } = "";

    public void Start() => m_Started = Time.PreciseRealSeconds;

    public void End()
    {
        if (m_Started is { } started)
        {
            (Text, m_Started) = ($"{(Time.PreciseRealSeconds - started) * 1000:f6}", null);
        }
    }

    public void Clear() => (Text, m_Started) = ("", null);
}
