namespace Zimbler.Foundation;

/// <summary>Where a library's log lines go.</summary>
public interface ILogHandler
{
    void LogFormat(LogLevel logType, EngineObject? context, string format, params object?[] args);

    void LogException(Exception exception, EngineObject? context);
}
