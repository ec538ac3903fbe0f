namespace Zimbler.DevTools;

/// <summary>Each is a bit of the log's filter. The numbers are not those of <see cref="LogLevel"/>.</summary>
public enum LogType
{
    Error,
    Assert,
    Warning,
    Log,
    Exception,
    Marker,
}
