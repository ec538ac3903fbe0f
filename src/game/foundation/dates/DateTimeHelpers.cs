namespace Zimbler.Foundation;

/// <summary>Calendar days, which are the periods that the shop and the lives count in.</summary>
public static class DateTimeHelpers
{
    public const long TicksPerPeriod = TimeSpan.TicksPerDay;

    public static bool Debug_DaysAsMinutes => false;

    /// <summary>Midnight of the same day, of unspecified kind whatever the input's.</summary>
    public static DateTime NormalizedDateTime(DateTime time) => new(time.Year, time.Month, time.Day);

    public static DateTime AddDays(DateTime time, int days) => time.AddDays(days);

    public static DateTime AddHours(DateTime time, int hours) => time.AddHours(hours);

    public static DateTime AddDaysNormalized(DateTime time, int days) => time.AddDays(days).Date;

    public static int PeriodToCount(TimeSpan span) => span.Days;

    public static TimeSpan DebugTimeSpan(TimeSpan span) => span;

    /// <summary>The length of a period is fixed, so the console gets no switch for it.</summary>
    public static void SetupArbiscopeFunctions()
    {
    }
}
