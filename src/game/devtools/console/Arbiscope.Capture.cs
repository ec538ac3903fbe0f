using System.Collections.Concurrent;
using System.Diagnostics;

namespace Zimbler.DevTools;

// The way of a message into the log. With a console, these four write there alone, unless lConsole asks for the engine's log.
public sealed partial class Arbiscope
{
    private readonly ConcurrentQueue<ConsoleLog> m_Arrived = new();
    private bool m_ExceptionPopup;
    private bool m_ExceptionHalt;

    public static void Log(string message, bool lConsole = false) => Route(message, LogType.Log, lConsole, Logger.Info);

    public static void LogWarning(string message, bool lConsole = false) => Route(message, LogType.Warning, lConsole, Logger.Warning);

    public static void LogError(string message, bool lConsole = false) => Route(message, LogType.Error, lConsole, Logger.Error);

    public static void LogException(Exception exception, bool lConsole = false) =>
        Route(exception.Message, LogType.Exception, lConsole, (_, _) => Logger.Exception(exception));

    /// <summary>Whether errors open a popup, and whether the game stands still while it is open.</summary>
    public static void ExceptionPopup(bool lShow, bool lHalt = false)
    {
        if (Instance is { } console)
        {
            (console.m_ExceptionPopup, console.m_ExceptionHalt) = (lShow, lHalt);
        }
    }

    private static void Route(string message, LogType type, bool lConsole, Action<string, EngineObject?> engineLog)
    {
        if (lConsole || Instance is not { m_ForceToConsole: false } console)
        {
            engineLog(message, null);
            return;
        }

        console.m_Arrived.Enqueue(new ConsoleLog(message, "", type));
        console.CaptureArrived();
    }

    /// <summary>The calls that led to the message that is being logged, without those of the log itself.</summary>
    private static string CallersOfTheLog() => new StackTrace(new StackTrace(fNeedFileInfo: true).GetFrames()
        .SkipWhile(static frame => frame.GetMethod()?.DeclaringType is { } type && (type == typeof(Arbiscope) || type == typeof(Logger)))).ToString();

    // Any thread may log.
    private void OnLogged(LogEntry entry)
    {
        LogType type = entry.Level switch
        {
            LogLevel.Information => LogType.Log,
            LogLevel.Warning => LogType.Warning,
            LogLevel.Assertion => LogType.Assert,
            LogLevel.Exception => LogType.Exception,
            _ => LogType.Error,
        };
        m_Arrived.Enqueue(entry.Stack.Length > 0
            ? new ConsoleLog(entry.Message.Replace(entry.Stack, "").TrimEnd(), entry.Stack, type)
            : new ConsoleLog(entry.Message, entry.IsError ? CallersOfTheLog() : "", type));
        World.Post(CaptureArrived);
    }

    private void CaptureArrived()
    {
        while (m_Arrived.TryDequeue(out ConsoleLog? entry))
        {
            if (m_State != eBehaviors.Off && Logs.CaptureLog(entry) && entry.IsError && m_ExceptionPopup && Current == null)
            {
                Open(new ExceptionWindow(this, entry, m_ExceptionHalt));
            }
        }
    }
}
