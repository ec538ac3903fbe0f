/*
 * Pins down date rounding, the DateTimeKind that survives each helper, readable time spans and a
 * seven-day running average. All but the span texts and the rounding rows start from one late
 * evening in UTC.
 */
namespace Tests;

public sealed class DateTests : WorldTest
{
    /// <summary>
    /// At 23:00, adding two hours already falls on the next day.
    /// </summary>
    private static readonly DateTime s_Evening = new(2026, 3, 1, 23, 0, 0, DateTimeKind.Utc);

    [Theory]
    [InlineData(500, 0)]
    [InlineData(1500, 2)]
    [InlineData(1400, 1)]
    public void Unix_time_rounds_halves_to_even(int milliseconds, long seconds) =>
        Assert.Equal(seconds, DateTime.UnixEpoch.AddMilliseconds(milliseconds).ToUnixTime());

    [Fact]
    public void Only_plain_normalising_loses_the_kind()
    {
        // The round-trip format ends in Z only for UTC, which makes a lost kind visible.
        Assert.Equal("2026-03-01T00:00:00.0000000", $"{DateTimeHelpers.NormalizedDateTime(s_Evening):O}");
        Assert.Equal("2026-03-03T00:00:00.0000000Z", $"{DateTimeHelpers.AddDaysNormalized(s_Evening, 2):O}");
        Assert.Equal($"{s_Evening:O}", $"{s_Evening.ToUnixTime().FromUnixTime():O}");
    }

    [Fact]
    public void Spans_read_as_a_clock_or_in_days()
    {
        LocalisationManager.Instance.LoadLocalisation("en");
        Assert.Equal("26:03:04", new TimeSpan(1, 2, 3, 4).ToReadableString());
        // Below 24 hours the clock form is used; above it whole days are counted downwards, so 47
        // hours is one day.
        Assert.Equal(
            ["23:00:00", "1 day", "2 days"],
            new[] { 23, 47, 48 }.Select(hours => TimeSpan.FromHours(hours).ToReadableStringWithDays()));
    }

    [Theory]
    [InlineData(-5, 24, 2)]
    [InlineData(2, 24, 2)]
    [InlineData(4, 14, 4)]
    [InlineData(6, 10, 6)]
    [InlineData(7, 9, 7)]
    [InlineData(8, 6, 8)]
    [InlineData(30, 0, 30)]
    public void The_daily_window_grows_then_slides_and_never_goes_back(int day, int average, int lastDay)
    {
        // The daily sums are 10, 20 and 40. Day 2 gives 70 / 3, rounded up to 24; day 7 has
        // dropped the first sum and gives 60 / 7, rounded up to 9. Asking for day -5 leaves the
        // window at day 2.
        var week = new DailyIntAverager(7);
        week.Add(10, s_Evening);
        week.Add(20, s_Evening.AddHours(2));
        week.Add(15, s_Evening.AddDays(2));
        week.Add(25, s_Evening.AddDays(2));

        Assert.Equal(average, week.Average(s_Evening.AddDays(day)));
        Assert.Equal(s_Evening.Date.AddDays(lastDay), week.LastDay);
    }
}
