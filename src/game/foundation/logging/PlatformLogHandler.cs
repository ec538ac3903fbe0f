/*
 * Sends each message to the log method for its level; levels other than Information and Warning go
 * to Error.
 */
namespace Zimbler.Foundation;

/// <summary>Writes to the engine's log.</summary>
public class PlatformLogHandler : ILogHandler
{
    public void LogFormat(LogLevel logType, EngineObject? context, string format, params object?[] args)
    {
        Action<string, EngineObject?> write = logType switch
        {
            LogLevel.Information => Logger.Info,
            LogLevel.Warning => Logger.Warning,
            _ => Logger.Error,
        };
        // Without arguments the text skips string.Format, which would throw on a stray brace.
        write(args.Length == 0 ? format : string.Format(format, args), context);
    }

    public void LogException(Exception exception, EngineObject? context) => Logger.Exception(exception, context);
}
