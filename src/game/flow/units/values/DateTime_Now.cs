/*
 * Gives the local time of the read, not of the graph's building.
 */
namespace Zimbler.Flow.Units;

public sealed class DateTime_Now() : ValueUnit<System.DateTime>("Value")
{
    protected override System.DateTime Read() => Time.LocalNow;
}
