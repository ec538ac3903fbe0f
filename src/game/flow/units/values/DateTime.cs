namespace Zimbler.Flow.Units;

/// <summary>A local date and time. What is not given is taken from the moment at which the graph was built.</summary>
public sealed class DateTime : ValueUnit<System.DateTime>
{
    public ValueInput<int> Year { get; } = new("Year", Time.LocalNow.Year);

    public ValueInput<int> Month { get; } = new("Month", Time.LocalNow.Month);

    public ValueInput<int> Day { get; } = new("Day", Time.LocalNow.Day);

    public ValueInput<int> Hours { get; } = new("Hours", Time.LocalNow.Hour);

    public ValueInput<int> Minutes { get; } = new("Minutes", Time.LocalNow.Minute);

    public ValueInput<int> Seconds { get; } = new("Seconds", Time.LocalNow.Second);

    protected override System.DateTime Read() => new(Year.Value, Month.Value, Day.Value, Hours.Value, Minutes.Value, Seconds.Value);
}
