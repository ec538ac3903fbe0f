using System.Globalization;

namespace Engine;

/// <summary>The values that are one token in JSON: numbers, bools, texts, enumerations, date-times and time spans.</summary>
internal static class JsonScalars
{
    private static CultureInfo Culture => CultureInfo.InvariantCulture;

    public static bool Covers(Type type) =>
        type.IsPrimitive || type.IsEnum || type == typeof(string) || type == typeof(DateTime) || type == typeof(TimeSpan);

    public static object Write(object value) => value switch
    {
        DateTime moment => moment.ToString("o", Culture),
        TimeSpan span => (span < TimeSpan.Zero ? "-" : "")
            + span.ToString(span.Ticks % TimeSpan.TicksPerSecond == 0 ? @"d\.hh\:mm\:ss" : @"d\.hh\:mm\:ss\.fffffff", Culture),
        _ => value,
    };

    /// <summary>Null when the JSON value is not one of that type.</summary>
    public static object? Read(Type type, object json)
    {
        if (type.IsEnum)
        {
            return json is string or long && Enum.TryParse(type, json.ToString(), out var member) ? member : null;
        }
        if (type == typeof(TimeSpan))
        {
            return TimeSpan.TryParseExact(json as string, "c", Culture, out var span) ? span : null;
        }
        return (Type.GetTypeCode(type), json) switch
        {
            (TypeCode.String, string) or (TypeCode.Boolean, bool) => json,
            (TypeCode.Single or TypeCode.Double, long or double) => Convert.ChangeType(json, type, Culture),
            ( >= TypeCode.SByte and <= TypeCode.UInt64, long whole) => Narrow(whole, type),
            (TypeCode.DateTime, string text) => ReadMoment(text),
            _ => null,
        };
    }

    private static object? Narrow(long whole, Type type)
    {
        try
        {
            return Convert.ChangeType(whole, type, Culture);
        }
        catch (OverflowException)
        {
            return null;
        }
    }

    // A text with an offset becomes UTC, so that it means the same on every machine.
    private static DateTime? ReadMoment(string text) =>
        DateTime.TryParseExact(text, "yyyy-MM-dd'T'HH:mm:ss.FFFFFFFK", Culture, DateTimeStyles.AdjustToUniversal, out var moment)
            ? moment
            : null;
}
