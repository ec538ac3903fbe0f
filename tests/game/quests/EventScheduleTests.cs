namespace Tests;

public class EventScheduleTests : StaticDataTest
{
    private static readonly DateTime s_Start = new(2018, 1, 1, 0, 0, 0, DateTimeKind.Utc);

    // The event lasts two days; a repeating one comes back every seven. All numbers are days from the first start.
    [Theory]
    [InlineData(true, 15.5, 15.5, 0.5, true)]
    [InlineData(true, 16, 16, 0, false)]
    [InlineData(true, -3, -3, -3, false)]
    [InlineData(true, -3, 0.5, 1.5, true)]
    [InlineData(true, -10.5, -10.5, -3.5, false)]
    [InlineData(true, -10.5, 0.5, 0, true)]
    [InlineData(true, 16, 21.5, 0, true)]
    [InlineData(false, -1, -1, -1, false)]
    [InlineData(false, -1, 1, 1, true)]
    [InlineData(false, 7.5, 7.5, 0, false)]
    public void TheOccurrenceIsFixedAtLoadAndReadAgainstTheClock(bool repeats, double loaded, double now, double left, bool active)
    {
        var data = Read<EventData>($$"""
            { "m_StartTime": "2018-01-01T00:00:00Z", "m_Duration": "2.00:00:00", "m_DaysBetweenRepeats": 5, "m_Repeatable": {{(repeats ? "true" : "false")}} }
            """);
        Clock.UtcNow = s_Start.AddDays(loaded);
        data.Initialize();
        Clock.UtcNow = s_Start.AddDays(now);

        Assert.Equal((TimeSpan.FromDays(left).Ticks, active), (data.TimeLeftOfCurrentEvent, data.EventShouldBeActive));
    }

    [Theory]
    [InlineData("B01", EventID.B01)]
    [InlineData("b01", EventID.None)]
    [InlineData("2", EventID.None)]
    [InlineData("", EventID.None)]
    public void AnEventIsKnownByItsExactNameAndSurvivesAScheduleOfNoLength(string name, EventID id)
    {
        var data = Read<EventData>($$"""{ "m_EventID": "{{name}}", "m_Repeatable": true }""");
        data.Initialize();

        Assert.Equal((id, 0L), (data.EventID, data.TimeLastStart));
    }
}
