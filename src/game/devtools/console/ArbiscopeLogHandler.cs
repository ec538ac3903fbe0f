/*
 * Fills the format with its arguments and passes the text to the static Arbiscope method for its
 * level; the context object is not used.
 */
using System.Globalization;

namespace Zimbler.DevTools;

/// <summary>Leads a library's log lines into the console, or without one into the engine's log.</summary>
public sealed class ArbiscopeLogHandler : ILogHandler
{
    public void LogFormat(LogLevel logType, EngineObject? context, string format, params object?[] args)
    {
        string message = Fill(format, args);
        switch (logType)
        {
            case LogLevel.Information:
                Arbiscope.Log(message);
                break;
            case LogLevel.Warning:
                Arbiscope.LogWarning(message);
                break;
            // From here on an assertion counts as an ordinary error.
            case LogLevel.Error or LogLevel.Assertion:
                Arbiscope.LogError(message);
                break;
            case LogLevel.Exception:
                Arbiscope.LogException(new Exception(message));
                break;
        }
    }

    public void LogException(Exception exception, EngineObject? context) => Arbiscope.LogException(exception);

    private static string Fill(string format, object?[] args)
    {
        try
        {
            return string.Format(CultureInfo.InvariantCulture, format, args);
        }
        catch (FormatException)
        {
            // Text with unmatched placeholders is still logged: "{1}" with a single argument
            // throws, and comes out as "{1}".
            return format;
        }
    }
}
