namespace Zimbler.Foundation;

/// <summary>Unix time in whole seconds.</summary>
public static class DateTimeExtensions
{
    /// <summary>Rounds to the nearest second. The kind is not converted: pass UTC.</summary>
    public static long ToUnixTime(this DateTime time) => DateTime_Epoch.ToUnixTime(time, millis: false);

    public static DateTime FromUnixTime(this long seconds) => DateTime_Epoch.FromUnixTime(seconds, millis: false);
}
