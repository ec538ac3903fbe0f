namespace Zimbler.Foundation;

/// <summary>One sum for each of the last few calendar days, and their mean.</summary>
[Version(0, 0, 2)]
public sealed class DailyIntAverager
{
    [Saved, Version(0, 0, 1)] private long m_FirstDayTicks;
    [Saved, Version(0, 0, 1)] private List<int> m_Values = [];
    [Saved, Version(0, 0, 2)] private int m_Days;

    /// <summary>An empty record for a save file to fill.</summary>
    public DailyIntAverager()
    {
    }

    public DailyIntAverager(int days)
    {
        m_Days = days;
        m_FirstDayTicks = Time.LocalNow.Date.Ticks;
    }

    public int CurrentAverage => Average(Time.LocalNow);

    /// <summary>Midnight of the day that the newest sum belongs to.</summary>
    public DateTime LastDay => new DateTime(m_FirstDayTicks).Date.AddDays(Math.Max(m_Values.Count - 1, 0));

    public void Add(int value) => Add(value, Time.LocalNow);

    public void Add(int value, DateTime time)
    {
        if (m_Values.Count == 0)
        {
            m_FirstDayTicks = time.Ticks;
            m_Values.Add(value);
            return;
        }

        SetCurrentTime(time);
        m_Values[^1] += value;
    }

    /// <summary>The mean of the window that ends on the given day, rounded up.</summary>
    public int Average(DateTime time)
    {
        SetCurrentTime(time);
        return m_Values.Count == 0 ? 0 : (int)MathF.Ceiling(m_Values.Aggregate(0f, (sum, value) => sum + value) / m_Values.Count);
    }

    private void SetCurrentTime(DateTime time)
    {
        int days = (time.Date - LastDay).Days;

        // A young window grows before it slides.
        for (; days > 0 && m_Values.Count < m_Days; days--)
        {
            m_Values.Add(0);
        }

        if (days > 0)
        {
            int dropped = Math.Min(days, m_Values.Count);
            m_FirstDayTicks += days * DateTimeHelpers.TicksPerPeriod;
            m_Values.RemoveRange(0, dropped);
            m_Values.AddRange(Enumerable.Repeat(0, dropped));
        }
    }
}
