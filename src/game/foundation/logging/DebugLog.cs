/*
 * Each Write method passes its severity and a matching Logger call to Send, which adds the tag and
 * forwards the line only while Active is set.
 */
namespace Zimbler.Foundation;

/// <summary>The logger that writes tagged lines, coloured for the console, to the engine's log.</summary>
public class DebugLog(string tag) : Log
{
    /// <summary>
    /// Indexed by the numeric value of LogType, so both must keep the same order and length.
    /// </summary>
    private static readonly string[] LogFormats =
    [
        "[{0}] - {1}",
        "<color=yellow>[{0}]</color> - {1}",
        "<color=red>[{0}]</color> - {1}",
        "<color=red><b>[{0}]</b></color> - {1}",
    ];

    public enum LogType
    {
        Message,
        Warning,
        Error,
        Assert,
    }

    public override bool Active { get; set; } = true;

    public override void Write(string message) => Send(LogType.Message, message, line => Logger.Info(line));

    public override void WriteWarning(string message) => Send(LogType.Warning, message, line => Logger.Warning(line));

    public override void WriteAssert(string message) => Send(LogType.Assert, message, line => Logger.Assert(false, line));

    public override void WriteError(string message) => Send(LogType.Error, message, line => Logger.Error(line));

    private void Send(LogType type, string message, Action<string> write)
    {
        if (Active)
        {
            // The message goes in as an argument, not as part of the format, so braces in it are
            // printed as they are.
            write(string.Format(LogFormats[(int)type], tag, message));
        }
    }
}
