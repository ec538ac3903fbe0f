namespace Zimbler.DevTools;

/// <summary>What the helper overlay shows, kept while it is closed.</summary>
public sealed class HelperState
{
    // Letters and not strings, because the game writes these in the middle of a level.
    private readonly List<char>[] m_CustomText = [.. Enumerable.Range(0, 6).Select(_ => new List<char>(64))];

    public HelperSections Sections { get; set; } = HelperSections.FrameRate;

    public FrameRateStatistics FrameRate { get; } = new();

    public IReadOnlyList<CodeTimer> Timers { get; } = [new(), new(), new(), new(), new()];

    /// <summary>The real seconds at which each stopwatch was last started.</summary>
    public float[] StopwatchMarks { get; } = new float[3];

    public IEnumerable<string> Texts => m_CustomText.Select(line => new string([.. line]));

    /// <summary>Answers the line, or 0 if there is no such line.</summary>
    public int SetText(int line, ReadOnlySpan<char> text)
    {
        if (line < 0 || line >= m_CustomText.Length)
        {
            return 0;
        }

        m_CustomText[line].Clear();
        m_CustomText[line].AddRange(text);
        return line;
    }

    public void ClearTextsAndTimers()
    {
        Array.ForEach(m_CustomText, line => line.Clear());
        foreach (CodeTimer timer in Timers)
        {
            timer.Clear();
        }
    }
}
