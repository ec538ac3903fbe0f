namespace Zimbler.Foundation;

/// <summary>A calendar day in configuration data. Nothing in the game uses it.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class DateTimeProperty(DateTime date) : Attribute
{
    public int Year = date.Year;
    public int Month = date.Month;
    public int Day = date.Day;

    public DateTime Time => new(Year, Month, Day, 0, 0, 0, DateTimeKind.Utc);

    public int GetEpoch() => (int)(Time - DateTime.UnixEpoch).TotalSeconds;
}
