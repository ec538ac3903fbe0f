namespace Zimbler.Foundation;

/// <summary>Spans of time as the player reads them.</summary>
public static class TimespanExtension
{
    /// <summary>"26:03:04": the hours go on past a day.</summary>
    public static string ToReadableString(this TimeSpan span) => $"{span.Days * 24 + span.Hours:00}:{span.Minutes:00}:{span.Seconds:00}";

    /// <summary>Whole days in words from one day on, a clock below that.</summary>
    public static string ToReadableStringWithDays(this TimeSpan span) =>
        span.Days >= 1 ? FormatNumber(LocalisationEnum.Day, LocalisationEnum.Days, span.Days) : span.ToReadableString();

    public static string FormatNumber(LocalisationEnum singular, LocalisationEnum plural, double value) =>
        LocalisationManager.Instance.GetLocalisation(value is >= 1 and < 2 ? singular : plural, $"{value}");

    /// <summary>Years, rounded.</summary>
    public static string ToReadableAgeString(this TimeSpan span) => $"{span.Days / 365.25:0}";
}
