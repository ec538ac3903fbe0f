namespace Tests;

public class EventScheduleTests : StaticDataTest
{
    private static readonly DateTime s_Start = new(2018, 1, 1, 0, 0, 0, DateTimeKind.Utc);

    // The event lasts two days; a repeating one comes back every seven. All numbers are days, those of the time from the first start.
    [Theory]
    [InlineData(true, -10.5, -3.5, 10.5, false)]
    [InlineData(true, -3, -3, 10.0, false)]
    [InlineData(true, 0.5, 1.5, 6.5, true)]
    [InlineData(true, 15.5, 0.5, 5.5, true)]
    [InlineData(true, 16, 0, 5.0, false)]
    [InlineData(true, 21, 2, 7.0, true)]
    [InlineData(false, -1, -1, null, false)]
    [InlineData(false, 1, 1, null, true)]
    [InlineData(false, 7.5, 0, null, false)]
    public void TheOccurrenceIsThatOfTheMoment(bool repeats, double now, double left, double? next, bool active)
    {
        var data = Read<EventData>($$"""
            { "m_StartTime": "2018-01-01T00:00:00Z", "m_Duration": "2.00:00:00", "m_DaysBetweenRepeats": 5, "m_Repeatable": {{(repeats ? "true" : "false")}} }
            """);
        Clock.UtcNow = s_Start.AddDays(now);

        Assert.Equal(
            (TimeSpan.FromDays(left).Ticks, next is { } days ? TimeSpan.FromDays(days).Ticks : long.MaxValue - Clock.UtcNow.Ticks, active),
            (data.TimeLeftOfCurrentEvent, data.TimeUntilNextEvent, data.EventShouldBeActive));
    }

    [Theory]
    [InlineData("B01", EventID.B01)]
    [InlineData("b01", EventID.None)]
    [InlineData("2", EventID.None)]
    [InlineData("", EventID.None)]
    public void AnEventIsKnownByItsExactNameAndSurvivesAScheduleOfNoLength(string name, EventID id)
    {
        var data = Read<EventData>($$"""{ "m_EventID": "{{name}}", "m_Repeatable": true }""");

        Assert.Equal((id, 0L), (data.EventID, data.TimeLastStart));
    }
}
