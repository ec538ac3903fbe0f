/*
 * Builds a duration from four whole numbers. A part may exceed its unit and carries over: 25 hours
 * become 1 day and 1 hour.
 */
namespace Zimbler.Flow.Units;

public sealed class TimeSpan : ValueUnit<System.TimeSpan>
{
    public ValueInput<int> Day { get; } = new("Day");

    public ValueInput<int> Hours { get; } = new("Hours");

    public ValueInput<int> Minutes { get; } = new("Minutes");

    public ValueInput<int> Seconds { get; } = new("Seconds");

    protected override System.TimeSpan Read() => new(Day.Value, Hours.Value, Minutes.Value, Seconds.Value);
}
