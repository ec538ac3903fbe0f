namespace Zimbler.Foundation;

/// <summary>Unix time in seconds or milliseconds.</summary>
public static class DateTime_Epoch
{
    public static long ToUnixTime(DateTime time, bool millis) =>
        (long)Math.Round((decimal)(time - DateTime.UnixEpoch).Ticks / TicksPerUnit(millis));

    public static DateTime FromUnixTime(long count, bool millis) =>
        DateTime.UnixEpoch.AddTicks(checked(count * TicksPerUnit(millis)));

    /// <summary>Whole milliseconds since 1970, truncated: the unit in which the backend stamps things.</summary>
    public static long ToTimestamp(DateTime time) => (time - DateTime.UnixEpoch).Ticks / TimeSpan.TicksPerMillisecond;

    private static long TicksPerUnit(bool millis) => millis ? TimeSpan.TicksPerMillisecond : TimeSpan.TicksPerSecond;
}
